export enum OAuthProvider {
  GOOGLE = 'google',
  APPLE = 'apple',
  TELEGRAM = 'telegram',
}

export enum Platform {
  IOS = 'ios',
  ANDROID = 'android',
  WEB = 'web',
}

export enum UserGoal {
  CONTRACEPTION = 'contraception',
  /** Trying to conceive. Who is pregnant already has the goal PREGNANT. */
  PREGNANCY = 'pregnancy',
  TRACKING = 'tracking',
  PREGNANT = 'pregnant',
  POSTPARTUM = 'postpartum',
  PERIMENOPAUSE = 'perimenopause',
}

export enum Gender {
  FEMALE = 'FEMALE',
  MALE = 'MALE',
}

/** What a user consents to. */
export enum ConsentType {
  PRIVACY_POLICY = 'PRIVACY_POLICY',
  AI_PROCESSING = 'AI_PROCESSING',
}
