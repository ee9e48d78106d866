import { useI18nContext } from './I18nProvider';

/** Labels for enum values: `te('phase.LUTEAL')`. */
export function useEnumTranslation() {
  const { t } = useI18nContext();
  return { te: (key: string) => t(`enum.${key}`) };
}
