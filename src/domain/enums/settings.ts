export enum ThemeName {
  MINIMALIST = 'MINIMALIST',
  PASTEL = 'PASTEL',
  FLORAL = 'FLORAL',
}

export enum ColorSchemePreference {
  SYSTEM = 'SYSTEM',
  LIGHT = 'LIGHT',
  DARK = 'DARK',
}

export enum ShapePreference {
  SHARP = 'SHARP',
  SEMI = 'SEMI',
  ROUNDED = 'ROUNDED',
}

/** The parts of the app that a user, or the service, can switch off. */
export enum FeatureKey {
  INSIGHTS = 'INSIGHTS',
  AI_CHAT = 'AI_CHAT',
  ARTICLES = 'ARTICLES',
  ESOTERIC = 'ESOTERIC',
  GAMIFICATION = 'GAMIFICATION',
  PARTNERS = 'PARTNERS',
}

export enum AppMode {
  SIMPLE = 'SIMPLE',
  FULL = 'FULL',
  CUSTOM = 'CUSTOM',
}
