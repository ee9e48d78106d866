import { AppMode, FeatureKey, type TextKey } from '@ambrel/domain';

import { useI18nContext } from '@/i18n';
import { ChoiceChips, SwitchRow, Text, type IconName } from '@/ui';
import { RowsPlaceholder } from '../RowsPlaceholder';
import { SettingsRows, SettingsSection } from '../SettingsSection';
import { useFeaturesSection } from './useFeaturesSection';

const FEATURE_ROWS: { key: FeatureKey; icon: IconName; nameKey: TextKey; descKey: TextKey }[] = [
  {
    key: FeatureKey.INSIGHTS,
    icon: 'sparkles-outline',
    nameKey: 'features.insights.name',
    descKey: 'features.insights.desc',
  },
  {
    key: FeatureKey.AI_CHAT,
    icon: 'chatbubble-ellipses-outline',
    nameKey: 'features.aiChat.name',
    descKey: 'features.aiChat.desc',
  },
  {
    key: FeatureKey.ARTICLES,
    icon: 'book-outline',
    nameKey: 'features.articles.name',
    descKey: 'features.articles.desc',
  },
  {
    key: FeatureKey.ESOTERIC,
    icon: 'planet-outline',
    nameKey: 'features.esoteric.name',
    descKey: 'features.esoteric.desc',
  },
  {
    key: FeatureKey.GAMIFICATION,
    icon: 'trophy-outline',
    nameKey: 'features.gamification.name',
    descKey: 'features.gamification.desc',
  },
  {
    key: FeatureKey.PARTNERS,
    icon: 'people-outline',
    nameKey: 'features.partners.name',
    descKey: 'features.partners.desc',
  },
];

const MODE_LABELS: Record<AppMode, TextKey> = {
  [AppMode.SIMPLE]: 'features.mode.simple',
  [AppMode.FULL]: 'features.mode.full',
  [AppMode.CUSTOM]: 'features.mode.custom',
};
const CHOICES = [AppMode.SIMPLE, AppMode.FULL];

export function FeaturesSection() {
  const { t } = useI18nContext();
  const { isLoading, currentMode, disabledFeatures, availability, isPending, ...handlers } =
    useFeaturesSection();
  if (isLoading) return <RowsPlaceholder count={FEATURE_ROWS.length + 1} />;
  return (
    <SettingsRows bare>
      <SettingsSection bare>
        <ChoiceChips
          choices={currentMode === AppMode.CUSTOM ? [...CHOICES, AppMode.CUSTOM] : CHOICES}
          selected={currentMode}
          labelOf={(mode) => t(MODE_LABELS[mode])}
          onPress={handlers.handleModeChange}
        />
        <Text variant="caption">{t('features.hint')}</Text>
      </SettingsSection>
      {FEATURE_ROWS.filter(({ key }) => availability[key] !== false).map(
        ({ key, icon, nameKey, descKey }) => (
          <SwitchRow
            key={key}
            icon={icon}
            title={t(nameKey)}
            subtitle={t(descKey)}
            value={!disabledFeatures.includes(key)}
            disabled={isPending}
            onValueChange={() => handlers.handleToggleFeature(key)}
          />
        ),
      )}
    </SettingsRows>
  );
}
