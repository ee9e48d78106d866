import { UserGoal, WIZARD_NOTIFICATION_TYPES, type NotificationType } from '@ambrel/domain';
import { useState } from 'react';

import { useI18nContext } from '@/i18n';
import { useOnboardingStore } from '@/session';
import { AnimatedSection, Button, ListGroup, SwitchRow, Text } from '@/ui';
import { OnboardingStep } from '../flow/OnboardingStep';
import { useNextStep } from '../flow/useNextStep';
import { defaultMutes, presetSections } from './notificationPresets';

/** What the app may tell her of, set to what suits her goal and method. */
export function NotificationsScreen() {
  const { t } = useI18nContext();
  const { sections, isMuted, toggleType, enabledCount, handleNext } = useNotificationPresets();
  return (
    <OnboardingStep
      step={9}
      title={t('onboarding.notifications.title')}
      explanation={t('onboarding.notifications.description')}>
      {sections.map(({ title, rows }, index) => (
        <AnimatedSection key={title} delay={Math.min((index + 1) * 50, 200)}>
          <ListGroup title={t(title)}>
            {rows.map(({ type, label }) => (
              <SwitchRow
                key={type}
                title={t(label)}
                value={!isMuted(type)}
                onValueChange={() => toggleType(type)}
              />
            ))}
          </ListGroup>
        </AnimatedSection>
      ))}
      <Text variant="caption" align="center">
        {`${enabledCount} / ${WIZARD_NOTIFICATION_TYPES.length}`}
      </Text>
      <Button title={t('common.continue')} onPress={handleNext} />
    </OnboardingStep>
  );
}

function useNotificationPresets() {
  const { data, setField } = useOnboardingStore();
  const goOn = useNextStep();
  const [muted, setMuted] = useState(() => data.mutedNotificationTypes ?? defaultMutes(data));

  const isMuted = (type: NotificationType) => muted.includes(type);
  return {
    sections: presetSections({ ...data, goal: data.goal ?? UserGoal.TRACKING }),
    isMuted,
    toggleType: (type: NotificationType) =>
      setMuted(isMuted(type) ? muted.filter((other) => other !== type) : [...muted, type]),
    enabledCount: WIZARD_NOTIFICATION_TYPES.filter((type) => !isMuted(type)).length,
    handleNext() {
      setField('mutedNotificationTypes', muted);
      goOn('/(onboarding)/push-permission');
    },
  };
}
