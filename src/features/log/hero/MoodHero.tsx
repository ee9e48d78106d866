/*
 * Offers six moods as tiles that toggle independently, so several can be selected at once. Each
 * tap changes the moods in the form, and the selection is read back from there.
 */
import { MoodType } from '@ambrel/domain';

import { useEnumTranslation } from '@/i18n';
import { SelectableTile } from '@/ui';
import { useLogFormFields, useLogFormValue } from '../form/LogFormContext';
import { MOOD_ICONS } from '../moodIcons';
import { thirdOfRow, TileGrid } from '../sections/TileGrid';
import type { HeroBodyProps } from './LogHero';

const { HAPPY, CALM, ENERGETIC, SAD, ANXIOUS, IRRITABLE } = MoodType;
/**
 * Sets both the choice and the order of the tiles.
 */
const HERO_MOODS = [HAPPY, CALM, ENERGETIC, SAD, ANXIOUS, IRRITABLE];

export function MoodHero({ accent }: HeroBodyProps) {
  const { te } = useEnumTranslation();
  // The form may hold other moods too; they stay in it untouched but have no tile here.
  const chosen = useLogFormValue((form) => HERO_MOODS.filter((mood) => form.moods.has(mood)));
  const { toggleMood } = useLogFormFields();

  const share = thirdOfRow(HERO_MOODS.map((mood) => te(`mood.${mood}`)));

  return (
    <TileGrid>
      {HERO_MOODS.map((mood) => (
        <SelectableTile
          key={mood}
          label={te(`mood.${mood}`)}
          iconName={MOOD_ICONS[mood]}
          selected={chosen.includes(mood)}
          color={accent}
          onPress={() => toggleMood(mood)}
          style={share}
        />
      ))}
    </TileGrid>
  );
}
