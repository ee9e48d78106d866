export * from './account';
export * from './cycle';
export * from './dailyLog';
export * from './preferences';
