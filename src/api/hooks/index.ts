export * from './account';
export * from './cycles';
export * from './dailyLogs';
export * from './preferences';
