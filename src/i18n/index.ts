export { currentLocale } from './currentLocale';
export { formatShortDay } from './days';
export { EnumTranslationProvider, useEnumTranslation } from './EnumTranslationProvider';
export { detectDeviceLocale, I18nProvider, useI18nContext, type I18nContextValue } from './I18nProvider';
export { inWords } from './inWords';
export { kilograms } from './kilograms';
export { medicationName } from './medicationName';
export { usePhaseName } from './usePhaseName';
export { withWebAddress } from './webAddress';
