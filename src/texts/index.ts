export * from './direction';
export * from './labelled';
export * from './locales';
export * from './lookup';
