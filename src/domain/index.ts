export * from '@/texts';

export * from './enums';

export * from './cyclePhase';
export { addDays, daysBetween, formatDate, formatDisplayDate, formatRelativeDate } from './dates';
export * from './features';

export * from './shapes';
