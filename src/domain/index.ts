// Names what it exports, so that a module runs only when one of its names is used: the first screen needs few of them.
export * from '@/texts';
export * from './enums';
export { ACHIEVEMENT_DEFINITIONS, type AchievementCheck, type AchievementDefinition } from './achievements';
export { type Biorhythm, calcBiorhythms, calculateBiorhythm, getBiorhythmForMonth } from './biorhythms';
export {
  type Bleeding,
  type BleedingAnswer,
  bleeds,
  bleedsNot,
  flowOf,
  hasNoPeriod,
  hasPeriod,
  isSameBleeding,
  NOTHING_SAID,
  nothingAfterAll,
  saidNoBleeding,
  startsPeriod,
  type WithWholeBleeding,
} from './bleeding';
export { MEDICAL_DISCLAIMER, SIGNED_URL_TTL_SECONDS } from './constants';
export {
  DAILY_INTAKE_METHODS,
  EVENT_TRACKED_METHODS,
  METHOD_CYCLE_IMPACT,
  OVULATION_SUPPRESSING_METHODS,
  shouldHideFertileWindow,
  VALID_EVENT_TYPES_BY_METHOD,
} from './contraception';
export { detectCyclesFromBleedingDays, type DetectedCycles, median, type PastCycle } from './cycleDetection';
export {
  type DayStanding,
  DEFAULT_CYCLE_LENGTH,
  getCycleDay,
  getCyclePhase,
  isEstimate,
  standingOfDay,
} from './cyclePhase';
export {
  addDays,
  addToDay,
  dateInWords,
  dateOfDay,
  daysBetween,
  daysFrom,
  eachDay,
  formatDate,
  formatDisplayDate,
  formatRelativeDate,
  isRealDay,
} from './dates';
export {
  ALL_FEATURES,
  FEATURE_FLAGS,
  FEATURE_NOTIFICATIONS,
  featureOwningNotification,
  isFeatureEnabled,
  resolveAppMode,
  SIMPLE_DISABLED_FEATURES,
  switchOn,
} from './features';
export { FETAL_SIZE_BY_WEEK, type FetalSizeEntry } from './fetalSize';
export { getDefaultFirstDayOfWeek, SUNDAY_FIRST_LOCALES } from './firstDayOfWeek';
export { GOAL_CONFIGS, type GoalConfig } from './goals';
export { isHealthImported } from './healthSync';
export { type CycleLength, lastCycles } from './lastCycles';
export { calculateLevel, getStreakBonus, STREAK_BONUSES, type StreakBonusTier, xpForLevel } from './levels';
export {
  FEMALE_ONLY_FIELDS,
  GOAL_DEFAULT_FIELDS,
  MALE_DEFAULT_FIELDS,
  POSTPARTUM_ONLY_FIELDS,
  PREGNANCY_ONLY_FIELDS,
  PREGNANT_DEFAULT_FIELDS,
} from './logFields';
export {
  DEFAULT_FIELD_PRIORITY,
  FIELD_PHASE_VISIBILITY,
  getFieldPhasePriority,
  isFieldVisibleForPhase,
  PREGNANCY_ALWAYS_FIELDS,
} from './logFieldVisibility';
export { logOptionSlug } from './logOptionSlug';
export {
  DAILY_INTAKE_SUBCATEGORIES,
  dayOfIntake,
  DEFAULT_LATE_GRACE_HOURS,
  dosesTaken,
  doseTakenNow,
  EMERGENCY_COOLDOWN_HOURS,
  intakeDays,
  LATE_GRACE_HOURS,
  MAX_BACKFILL_DAYS,
  medicationDay,
  SUBCATEGORY_TO_CATEGORY,
} from './medications';
export { hasDailyPlan, plannedDoses } from './medicationSchedule';
export {
  firstDayOf,
  getLeadingDates,
  getMonthDays,
  getStartPadding,
  getTrailingDates,
  inWeeks,
  getWeekdayKeys,
  isSameMonth,
  type Month,
  monthOfDay,
  rangeOfGrid,
  shiftMonth,
} from './months';
export {
  EPDS_MAX_SCORE_PER_QUESTION,
  EPDS_QUESTION_COUNT,
  EPDS_QUESTIONS,
  type EpdsOption,
  type EpdsQuestion,
  type EpdsRiskLevel,
  interpretEpdsAnswers,
  interpretEpdsScore,
  scoreEpdsAnswers,
} from './moodQuestionnaire';
export {
  ALWAYS_ON_NOTIFICATION_TYPES,
  computeContraceptionMutes,
  CONTRACEPTION_METHOD_ADDITIONAL_MUTES,
  GOAL_MUTED_NOTIFICATIONS,
  WIZARD_NOTIFICATION_TYPES,
} from './notifications';
export { getDailyNumber, getLifePathNumber, getPersonalDayNumber } from './numerology';
export {
  getMbtiImagePaths,
  getMbtiStickers,
  MBTI_TYPE_LIST,
  MBTI_TYPES,
  type MbtiStickerSet,
  type MbtiTypeInfo,
} from './personalityTypes';
export { type ChecklistItem, PREGNANCY_CHECKLIST_ITEMS } from './pregnancyChecklist';
export {
  LONGEST_PREGNANCY_DAYS,
  PREGNANCY_DAYS,
  pregnancyProgress,
  type PregnancyProgress,
} from './pregnancyWeek';
export {
  CORE_QUEST_TYPES,
  getMbtiQuestWeight,
  HEALTH_QUEST_TYPES,
  MBTI_QUEST_WEIGHTS,
  type MbtiQuestWeight,
  QUEST_CONFIGS,
  type QuestConfig,
  WELLNESS_DAILY_COUNT,
  WELLNESS_QUEST_POOL,
} from './quests';
export {
  DEFAULT_SHARING_SCOPE,
  matchSharingPreset,
  normalizeSharingScope,
  SENSITIVE_SHARING_CATEGORIES,
  SHARING_CATEGORIES,
  SHARING_PRESET_SCOPES,
  type SharingCategory,
  type SharingScope,
  sharingScopeSchema,
} from './sharing';
export { pickStoreUrl } from './storeUrl';
export { SYMPTOM_CATEGORIES, SymptomCategory, type SymptomGroup } from './symptoms';
export {
  getZodiacSign,
  ZODIAC_ELEMENTS,
  ZODIAC_SYMBOLS,
  type ZodiacElement,
  type ZodiacSign,
} from './zodiac';
export * from './shapes';
