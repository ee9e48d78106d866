import type { FeatureKey } from './enums/settings';

interface FeatureQuestion {
  key: FeatureKey;
  disabledFeatures?: readonly FeatureKey[] | null;
}

export function isFeatureEnabled({ key, disabledFeatures }: FeatureQuestion): boolean {
  return !disabledFeatures?.includes(key);
}
