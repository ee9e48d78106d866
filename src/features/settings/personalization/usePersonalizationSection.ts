import { useMbtiResult, usePreferences } from '@ambrel/api-client';
import { FeatureKey } from '@ambrel/domain';

import { useFeature } from '@/shell';
import { usePreferenceSave } from '../usePreferenceSave';

export type EsotericPreference =
  'esotericAstrologyEnabled' | 'esotericNumerologyEnabled' | 'esotericBiorhythmsEnabled';

export function usePersonalizationSection() {
  const { data: preferences, isLoading } = usePreferences();
  const isEsotericOn = useFeature(FeatureKey.ESOTERIC);
  const personalityType = useMbtiResult().data?.type;
  const { save } = usePreferenceSave({
    success: 'Preference updated',
    failure: 'Failed to update preference',
  });

  return {
    preferences,
    isLoading,
    isEsotericOn,
    personalityType,
    handleToggle: (name: EsotericPreference) => {
      if (preferences) void save({ [name]: !preferences[name] });
    },
  };
}
