export * from '@/texts';

export * from './enums/account';
export * from './enums/cycle';
export * from './enums/log';
export * from './enums/partner';
export * from './enums/settings';

export * from './cyclePhase';
export { addDays, daysBetween, formatDate, formatDisplayDate, formatRelativeDate } from './dates';
export * from './features';

export * from './shapes/account';
export * from './shapes/cycle';
export * from './shapes/dailyLog';
export * from './shapes/preferences';
