export * from '@/texts';

export * from './enums';

export * from './achievements';
export * from './biorhythms';
export * from './constants';
export * from './contraception';
export * from './cycleDetection';
export * from './cyclePhase';
export * from './dates';
export * from './features';
export * from './fetalSize';
export * from './firstDayOfWeek';
export * from './goals';
export * from './levels';
export * from './logFields';
export * from './logFieldVisibility';
export * from './logOptionSlug';
export * from './medications';
export * from './medicationSchedule';
export * from './moodQuestionnaire';
export * from './notifications';
export * from './numerology';
export * from './personalityTypes';
export * from './pregnancyChecklist';
export * from './pregnancyWeek';
export * from './quests';
export * from './sharing';
export * from './storeUrl';
export * from './symptoms';
export * from './zodiac';

export * from './shapes';
