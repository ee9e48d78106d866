import { useFeatureAvailability, usePreferences } from '@ambrel/api-client';
import { AppMode, resolveAppMode, SIMPLE_DISABLED_FEATURES, type FeatureKey } from '@ambrel/domain';

import { usePreferenceSave } from '../usePreferenceSave';

/** Which optional features she wants. The mode is a name for the list, never a choice of its own. */
export function useFeaturesSection() {
  const disabledFeatures = usePreferences().data?.disabledFeatures ?? [];
  const availability = useFeatureAvailability().data ?? {};
  const { save, isPending } = usePreferenceSave();
  const currentMode = resolveAppMode({ disabledFeatures });

  const saveList = (features: FeatureKey[]) =>
    void save({ appMode: resolveAppMode({ disabledFeatures: features }), disabledFeatures: features });

  return {
    currentMode,
    disabledFeatures,
    availability,
    isPending,
    handleModeChange: (mode: AppMode) => {
      if (mode !== currentMode) saveList(mode === AppMode.SIMPLE ? [...SIMPLE_DISABLED_FEATURES] : []);
    },
    handleToggleFeature: (key: FeatureKey) => {
      const others = disabledFeatures.filter((disabled) => disabled !== key);
      saveList(disabledFeatures.includes(key) ? others : [...others, key]);
    },
  };
}
