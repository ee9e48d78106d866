import { StyleSheet, View } from 'react-native';

import { useI18nContext } from '@/i18n';
import {
  AnimatedSection,
  ErrorRetry,
  ListGroup,
  ListRow,
  ScreenContainer,
  ScreenHeader,
  Text,
  Toggle,
  useTheme,
} from '@/ui';
import { notificationTypeLabel } from '../typeLabels';
import { Columns } from './Columns';
import { LoadingSkeleton } from './LoadingSkeleton';
import { shownSections } from './sections';
import { useNotificationSettings } from './useNotificationSettings';

/** Each kind of notification on or off, for e-mail and push apart. */
export function NotificationSettingsScreen() {
  const { t } = useI18nContext();
  const { spacing } = useTheme().theme;
  const settings = useNotificationSettings();
  return (
    <ScreenContainer
      header={
        <>
          <ScreenHeader title={t('notifications.settings.title')} />
          <ColumnTitles />
        </>
      }
      style={{ gap: spacing.xl }}>
      <Sections {...settings} />
    </ScreenContainer>
  );
}

/** Stays above the switches while they scroll. */
function ColumnTitles() {
  const { t } = useI18nContext();
  const { spacing } = useTheme().theme;
  return (
    <View style={[styles.titles, { paddingEnd: SCREEN_MARGIN + spacing.lg }]}>
      <Columns>
        <Text variant="label" color="textSecondary">
          {t('notifications.settings.email')}
        </Text>
        <Text variant="label" color="textSecondary">
          {t('notifications.settings.push')}
        </Text>
      </Columns>
    </View>
  );
}

type SectionsProps = ReturnType<typeof useNotificationSettings>;

function Sections({
  preferences,
  isLoading,
  refetch,
  isEmailMuted,
  isPushMuted,
  toggleEmail,
  togglePush,
}: SectionsProps) {
  const { t } = useI18nContext();
  if (isLoading) return <LoadingSkeleton />;
  if (!preferences) return <ErrorRetry onRetry={refetch} />;

  return shownSections(preferences.disabledFeatures).map(({ title, types }, index) => (
    <AnimatedSection key={title} delay={Math.min(index * 50, 200)}>
      <ListGroup title={t(title)}>
        {types.map((type) => {
          const label = notificationTypeLabel(type, t);
          return (
            <ListRow
              key={type}
              title={label}
              trailing={
                <Columns>
                  <Toggle
                    accessibilityLabel={`${label}, ${t('notifications.settings.email')}`}
                    value={!isEmailMuted(type)}
                    onValueChange={() => toggleEmail(type)}
                  />
                  <Toggle
                    accessibilityLabel={`${label}, ${t('notifications.settings.push')}`}
                    value={!isPushMuted(type)}
                    onValueChange={() => togglePush(type)}
                  />
                </Columns>
              }
            />
          );
        })}
      </ListGroup>
    </AnimatedSection>
  ));
}

const SCREEN_MARGIN = 16;
const styles = StyleSheet.create({ titles: { alignItems: 'flex-end', paddingBottom: 4 } });
