import { ColorSchemePreference, ThemeName, type TextKey } from '@ambrel/domain';

import { useI18nContext } from '@/i18n';
import { ChoiceChips } from '@/ui';
import { SettingsSection, type SectionProps } from '../SettingsSection';
import { useAppearanceSection } from './useAppearanceSection';

const THEME_LABELS: Record<ThemeName, TextKey> = {
  [ThemeName.MINIMALIST]: 'profile.theme.minimalist',
  [ThemeName.PASTEL]: 'profile.theme.pastel',
  [ThemeName.FLORAL]: 'profile.theme.floral',
};
const SCHEME_LABELS: Record<ColorSchemePreference, TextKey> = {
  [ColorSchemePreference.SYSTEM]: 'profile.colorScheme.system',
  [ColorSchemePreference.LIGHT]: 'profile.colorScheme.light',
  [ColorSchemePreference.DARK]: 'profile.colorScheme.dark',
};
const THEME_OPTIONS = Object.keys(THEME_LABELS) as ThemeName[];
const COLOR_SCHEME_OPTIONS = Object.keys(SCHEME_LABELS) as ColorSchemePreference[];

export function AppearanceSection({ bare }: SectionProps) {
  const { t } = useI18nContext();
  const { currentTheme, currentColorScheme, handleThemeChange, handleColorSchemeChange } =
    useAppearanceSection();
  return (
    <SettingsSection bare={bare}>
      <ChoiceChips
        label={t('profile.theme')}
        choices={THEME_OPTIONS}
        selected={THEME_OPTIONS.find((name) => name.toLowerCase() === currentTheme)}
        labelOf={(name) => t(THEME_LABELS[name])}
        onPress={handleThemeChange}
      />
      <ChoiceChips
        label={t('profile.colorScheme')}
        choices={COLOR_SCHEME_OPTIONS}
        selected={currentColorScheme}
        labelOf={(scheme) => t(SCHEME_LABELS[scheme])}
        onPress={handleColorSchemeChange}
      />
    </SettingsSection>
  );
}
