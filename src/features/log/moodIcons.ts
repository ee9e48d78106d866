import type { MoodType } from '@ambrel/domain';

import type { IconName } from '@/ui';

export const MOOD_ICONS: Readonly<Record<MoodType, IconName>> = {
  HAPPY: 'happy-outline',
  SAD: 'sad-outline',
  ANXIOUS: 'alert-circle-outline',
  CALM: 'leaf-outline',
  IRRITABLE: 'flame-outline',
  ENERGETIC: 'flash-outline',
  EMOTIONAL: 'water-outline',
  FOCUSED: 'eye-outline',
  CONFUSED: 'help-circle-outline',
  DEPRESSED: 'rainy-outline',
  SENSITIVE: 'heart-outline',
  CONFIDENT: 'star-outline',
};
