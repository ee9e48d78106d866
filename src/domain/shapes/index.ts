export {
  adminSendCodeSchema,
  adminVerifyCodeSchema,
  changePasswordSchema,
  createUserSchema,
  deviceInfoSchema,
  forgotPasswordSchema,
  loginSchema,
  oauthLoginSchema,
  refreshTokenSchema,
  registerSchema,
  resetPasswordSchema,
  sendLoginCodeSchema,
  telegramCompleteSchema,
  telegramLinkCallbackSchema,
  telegramLoginSchema,
  updateBirthDateSchema,
  updateGoalSchema,
  updateProfileSchema,
  userGoalSchema,
  verifyEmailSchema,
  verifyLoginCodeSchema,
} from './account';
export { versionCheckQuerySchema } from './appVersion';
export {
  articleQuerySchema,
  createArticleSchema,
  importPubmedSchema,
  translateArticleSchema,
  updateArticleSchema,
} from './articles';
export { mbtiMessageSchema, ttsBodySchema } from './assistant';
export {
  contraceptionEventQuerySchema,
  createContraceptionEventSchema,
  createContraceptionMethodSchema,
  intakeQuerySchema,
  logEmergencyContraceptionSchema,
  recordIntakeSchema,
  updateContraceptionMethodSchema,
} from './contraception';
export { calendarRangeQuerySchema, createCycleSchema, MAX_CALENDAR_RANGE_DAYS } from './cycle';
export {
  createDailyLogSchema,
  dailyLogQuerySchema,
  dataConfidenceSchema,
  updateDailyLogSchema,
} from './dailyLog';
export {
  createEnumTranslationSchema,
  enumTranslationBundleQuerySchema,
  enumTranslationListQuerySchema,
  updateEnumTranslationSchema,
} from './enumLabels';
export {
  healthPlatformSchema,
  healthSampleSchema,
  healthSampleTypeSchema,
  healthSyncPayloadSchema,
  healthSyncStateSchema,
  updateSyncDirectionsSchema,
} from './health';
export {
  logFieldConfigSchema,
  logFieldNameSchema,
  logOptionCategorySchema,
  logOptionSchema,
  testPhotoDtoSchema,
  testPhotoTypeSchema,
} from './logForm';
export {
  backfillIntakesSchema,
  createMedicationSchema,
  intakesQuerySchema,
  logIntakeSchema,
  medicationScheduleSchema,
  updateIntakeSchema,
  updateMedicationSchema,
} from './medication';
export { engagementKeepSchema, notificationListQuerySchema } from './notifications';
export { onboardingCompleteSchema, pastCycleSchema } from './onboarding';
export {
  acceptInviteSchema,
  addPartnerSchema,
  createInviteSchema,
  createVirtualPartnerSchema,
  mergeVirtualPartnerSchema,
  partnerCalendarQuerySchema,
  updateNicknameSchema,
} from './partner';
export {
  confirmPeriodReturnSchema,
  createBabySchema,
  moodCheckSubmitSchema,
  updateBabySchema,
} from './postpartum';
export {
  cyclePredictionSchema,
  factorCategorySchema,
  factorSourceSchema,
  predictionFactorTypeSchema,
  predictionResultSchema,
  signalTypeSchema,
} from './prediction';
export {
  adminUpdateUserPreferencesSchema,
  timezoneSchema,
  updateEsotericPreferencesSchema,
  updatePreferencesSchema,
} from './preferences';
export {
  bumpPhotoUploadSchema,
  createPregnancySchema,
  endPregnancySchema,
  kickCounterStartSchema,
  updatePregnancySchema,
} from './pregnancy';
export { questLogSchema } from './quests';
export { quickLogSchema } from './quickLog';
