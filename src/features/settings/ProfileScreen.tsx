import { couldNotLoad, usePartners, usePreferences } from '@ambrel/api-client';
import { FeatureKey } from '@ambrel/domain';
import { useRouter } from 'expo-router';
import { View } from 'react-native';

import { GoalSection } from '@/features/pregnancy';
import { useI18nContext } from '@/i18n';
import { useRole } from '@/session';
import { useFeature } from '@/shell';
import { AnimatedSection, ListRow, ScreenContainer, Text, useTheme } from '@/ui';
import { DisclaimerRow } from './about/DisclaimerRow';
import { VersionSection } from './about/VersionSection';
import { AccountSection } from './account/AccountSection';
import { AiSection } from './ai/AiSection';
import { AppearanceSection } from './appearance/AppearanceSection';
import { FeaturesSection } from './features/FeaturesSection';
import { HealthSection } from './health/HealthSection';
import { InboxRow } from './notifications/InboxRow';
import { TelegramLinkSection } from './notifications/TelegramLinkSection';
import { PersonalizationSection } from './personalization/PersonalizationSection';
import { PreferencesSection } from './preferences/PreferencesSection';
import { DataPrivacySection } from './privacy/DataPrivacySection';
import { SettingsGroup } from './SettingsGroup';
import { UserInfoSection } from './user-card/UserInfoSection';
import { useScrollToYou } from './useScrollToYou';

/**
 * The settings: one page, a group for each thing that she may look for. Each loads its own records, so that without the
 * service she can still lock the app or leave it.
 */
export function ProfileScreen() {
  const { t } = useI18nContext();
  const { spacing } = useTheme().theme;
  const router = useRouter();
  const hasPreferences = !couldNotLoad(usePreferences());
  const { scrollViewRef, handleYouLayout } = useScrollToYou();
  const { isMale } = useRole();
  const hasInsights = useFeature(FeatureKey.INSIGHTS);
  const hasChat = useFeature(FeatureKey.AI_CHAT);
  const { partners = [] } = usePartners().data ?? {};
  const hasPartners = useFeature(FeatureKey.PARTNERS) || partners.length > 0; // she may want to end a link

  return (
    <ScreenContainer scrollViewRef={scrollViewRef} width="cards" style={{ gap: spacing.xl }}>
      <Text variant="heading" accessibilityRole="header">
        {t('profile.title')}
      </Text>

      <AnimatedSection>
        <UserInfoSection />
      </AnimatedSection>

      <View onLayout={handleYouLayout}>
        <SettingsGroup title={t('profile.section.you')} delay={50}>
          {!isMale && <GoalSection bare />}
          <PersonalizationSection bare />
        </SettingsGroup>
      </View>

      {hasPreferences && (
        <SettingsGroup title={t('profile.section.features')} delay={75}>
          <FeaturesSection />
        </SettingsGroup>
      )}

      <SettingsGroup title={t('profile.section.cycleHealth')} delay={100}>
        <HealthSection bare />
      </SettingsGroup>

      {(hasInsights || hasChat) && (
        <SettingsGroup title={t('aiConsent.settingsSection')} delay={125}>
          <AiSection bare />
        </SettingsGroup>
      )}

      <SettingsGroup title={t('profile.section.dataPrivacy')} delay={130}>
        <DataPrivacySection bare />
      </SettingsGroup>

      <SettingsGroup title={t('profile.section.appearance')} delay={150}>
        <AppearanceSection bare />
      </SettingsGroup>

      <SettingsGroup title={t('profile.preferences')} delay={175}>
        <PreferencesSection bare />
      </SettingsGroup>

      <SettingsGroup title={t('profile.section.notifications')} delay={200}>
        <InboxRow />
        <TelegramLinkSection bare />
      </SettingsGroup>

      {hasPartners && (
        <SettingsGroup title={t('profile.section.partners')} delay={225}>
          <ListRow
            icon="people-outline"
            title={t('profile.partners')}
            subtitle={t('profile.partnersDescription')}
            accessibilityLabel={t('profile.partners')}
            onPress={() => router.push('/(app)/partner-management')}
          />
        </SettingsGroup>
      )}

      <SettingsGroup title={t('profile.section.about')} delay={300}>
        <DisclaimerRow />
        <ListRow
          icon="document-text-outline"
          title={t('articles.sources')}
          onPress={() => router.push('/(app)/medical-sources')}
        />
        <VersionSection bare />
      </SettingsGroup>

      <SettingsGroup title={t('profile.section.account')} delay={350}>
        <AccountSection bare />
      </SettingsGroup>
    </ScreenContainer>
  );
}
