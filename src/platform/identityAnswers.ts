// How the question for an account elsewhere can end. A failure is thrown; that she thought better of it is none.

export type GoogleAnswer = 'cancelled' | { idToken: string | null };

export type AppleAnswer =
  'cancelled' | { identityToken: string | null; givenName: string | null; familyName: string | null };
