import { usePreferences, type UserPreferences } from '@ambrel/api-client';
import { FeatureKey } from '@ambrel/domain';

import { useUser } from '@/session';
import { useFeature } from '@/shell';

type Switch = 'esotericAstrologyEnabled' | 'esotericNumerologyEnabled' | 'esotericBiorhythmsEnabled';

/** Her birth date, for those who have switched the card on. Null for everyone else. */
export function useBirthDate(card: Switch & keyof UserPreferences): Date | null {
  const isOn = useFeature(FeatureKey.ESOTERIC);
  const { data: preferences } = usePreferences();
  const birthDate = useUser()?.birthDate;
  if (!isOn || !birthDate || preferences?.[card] !== true) return null;
  const date = new Date(birthDate);
  return Number.isNaN(date.getTime()) ? null : date;
}
