export * from '@/texts';

export * from './enums';

export * from './biorhythms';
export * from './contraception';
export * from './cycleDetection';
export * from './cyclePhase';
export { addDays, daysBetween, formatDate, formatDisplayDate, formatRelativeDate } from './dates';
export * from './features';
export * from './goals';
export * from './logFields';
export * from './logFieldVisibility';
export * from './notifications';
export * from './numerology';
export * from './sharing';
export * from './storeUrl';
export * from './zodiac';

export * from './shapes';
