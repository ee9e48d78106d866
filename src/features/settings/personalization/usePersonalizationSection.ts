/*
 * Gathers what the personalization group shows: the preferences, whether they could not be loaded,
 * the feature flag and the personality type. A toggle sends just the one changed preference
 * through the shared save.
 */
import { couldNotLoad, useMbtiResult, usePreferences } from '@ambrel/api-client';
import { FeatureKey } from '@ambrel/domain';

import { useI18nContext } from '@/i18n';
import { useFeature } from '@/shell';
import { usePreferenceSave } from '../usePreferenceSave';

export type EsotericPreference =
  'esotericAstrologyEnabled' | 'esotericNumerologyEnabled' | 'esotericBiorhythmsEnabled';

export function usePersonalizationSection() {
  const { t } = useI18nContext();
  const asked = usePreferences();
  const preferences = asked.data;
  const isEsotericOn = useFeature(FeatureKey.ESOTERIC);
  const personalityType = useMbtiResult().data?.type;
  const { save } = usePreferenceSave({
    success: t('snackbar.preferenceUpdated'),
    failure: t('snackbar.failedUpdatePreference'),
  });

  return {
    preferences,
    hasFailed: couldNotLoad(asked),
    isEsotericOn,
    personalityType,
    handleToggle: (name: EsotericPreference) => {
      // The new value is the opposite of the loaded one, so true is sent as false. Before the
      // preferences are there, nothing can be flipped and the call does nothing.
      if (preferences) void save({ [name]: !preferences[name] });
    },
  };
}
