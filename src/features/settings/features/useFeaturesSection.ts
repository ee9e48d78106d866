import { useFeatureAvailability, usePreferences } from '@ambrel/api-client';
import { AppMode, resolveAppMode, SIMPLE_DISABLED_FEATURES, type FeatureKey } from '@ambrel/domain';

import { usePreferenceSave } from '../usePreferenceSave';

/** Which optional features she wants. The mode is a name for the list, never a choice of its own. */
export function useFeaturesSection() {
  const { data: preferences } = usePreferences();
  const disabledFeatures = preferences?.disabledFeatures ?? [];
  const availability = useFeatureAvailability().data ?? {};
  const { save, isPending } = usePreferenceSave();
  const currentMode = resolveAppMode({ disabledFeatures });

  const saveList = (listAfter: (newest: FeatureKey[]) => FeatureKey[]) =>
    void save((newest) => {
      const list = listAfter(newest.disabledFeatures);
      return { appMode: resolveAppMode({ disabledFeatures: list }), disabledFeatures: list };
    });

  return {
    isLoading: !preferences,
    currentMode,
    disabledFeatures,
    availability,
    isPending,
    handleModeChange: (mode: AppMode) => {
      if (mode !== currentMode)
        saveList(() => (mode === AppMode.SIMPLE ? [...SIMPLE_DISABLED_FEATURES] : []));
    },
    handleToggleFeature: (key: FeatureKey) => {
      const isOn = disabledFeatures.includes(key); // from now on
      saveList((newest) => {
        const others = newest.filter((disabled) => disabled !== key);
        return isOn ? others : [...others, key];
      });
    },
  };
}
