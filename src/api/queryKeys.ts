// Under which keys the cache keeps the service's answers. A key stands for all that begin with it, so a hook adds what it
// asks for at the end: `[...CALENDAR_KEY, startDate, endDate]`.

export const CURRENT_USER_KEY = ['auth', 'me'] as const;
export const PREFERENCES_KEY = ['preferences'] as const;
export const CONSENT_KEY = ['gdpr', 'consent'] as const;
export const CONSENT_HISTORY_KEY = [...CONSENT_KEY, 'history'] as const;
export const AI_CONSENT_KEY = ['gdpr', 'ai-consent'] as const;
export const TELEGRAM_KEY = ['telegram', 'status'] as const;
export const EXPORT_KEY = ['users', 'export'] as const;
export const FEATURES_KEY = ['app', 'features'] as const;
export const APP_CONFIG_KEY = ['app-config'] as const;
export const INBOX_KEY = ['notifications'] as const;
export const UNREAD_COUNT_KEY = [...INBOX_KEY, 'unread-count'] as const;

export const DAILY_LOGS_KEY = ['daily-logs'] as const;
export const LOG_FIELDS_KEY = ['log-fields'] as const;
export const LOG_OPTIONS_KEY = ['log-options'] as const;

export const CYCLES_KEY = ['cycles'] as const;
export const CURRENT_CYCLE_KEY = [...CYCLES_KEY, 'current'] as const;
export const PREDICTIONS_KEY = ['predictions'] as const;
export const CURRENT_PREDICTION_KEY = [...PREDICTIONS_KEY, 'current'] as const;
export const CALENDAR_KEY = ['calendar'] as const;

export const AI_KEY = ['ai'] as const;
export const INSIGHTS_KEY = [...AI_KEY, 'insights'] as const;
export const CONVERSATION_KEY = [...AI_KEY, 'conversation'] as const;

export const CONTRACEPTION_KEY = ['contraception'] as const;
export const METHODS_KEY = [...CONTRACEPTION_KEY, 'methods'] as const;
export const PILL_KEY = [...CONTRACEPTION_KEY, 'intake'] as const;
export const METHOD_EVENTS_KEY = [...CONTRACEPTION_KEY, 'events'] as const;
/** The service tells of the emergency doses twice: with the methods, and with the medications. */
export const EMERGENCY_DOSES_KEY = [...CONTRACEPTION_KEY, 'emergency'] as const;
export const EMERGENCY_STATUS_KEY = ['emergency-contraception'] as const;

export const MEDICATIONS_KEY = ['medications'] as const;
export const INTAKES_KEY = ['medication-intakes'] as const;

export const PREGNANCY_KEY = ['pregnancy'] as const;
export const CHECKLIST_KEY = ['pregnancy-checklist'] as const;
export const WEIGHT_CORRIDOR_KEY = ['weight-corridor'] as const;
export const BUMP_PHOTOS_KEY = ['bump-photos'] as const;
export const KICKS_KEY = ['kick-counter'] as const;
export const ACTIVE_KICKS_KEY = [...KICKS_KEY, 'active'] as const;
export const CONTRACTIONS_KEY = ['contractions'] as const;
export const ACTIVE_CONTRACTIONS_KEY = [...CONTRACTIONS_KEY, 'active'] as const;
export const BABY_KEY = ['baby'] as const;
export const MOOD_CHECK_KEY = ['mood-check'] as const;
export const PERIOD_RETURN_CHECK_KEY = ['postpartum', 'check-period-return'] as const;

export const HEALTH_STATE_KEY = ['health-sync-state'] as const;
export const HEALTH_DIRECTIONS_KEY = ['health-sync-directions'] as const;

export const PARTNERS_KEY = ['partners'] as const;
export const INVITE_CODE_KEY = [...PARTNERS_KEY, 'invite-code'] as const;

export const GAMIFICATION_KEY = ['gamification'] as const;
export const LEADERBOARD_KEY = [...GAMIFICATION_KEY, 'leaderboard'] as const;

export const ARTICLES_KEY = ['articles'] as const;
export const SAVED_ARTICLES_KEY = [...ARTICLES_KEY, 'saved'] as const;

export const ESOTERIC_KEY = ['esoteric'] as const;
export const PERSONALITY_KEY = [...ESOTERIC_KEY, 'mbti'] as const;
