import { LogOptionCategory, type MoodType } from '@ambrel/domain';
import { useState } from 'react';

import { useI18nContext } from '@/i18n';
import { SelectableTile } from '@/ui';
import { useLogFormFields, useLogFormValue } from '../form/LogFormContext';
import { MOOD_ICONS } from '../moodIcons';
import { ManageOptionsSheet } from '../options/ManageOptionsSheet';
import { useLogChoices } from '../options/useLogChoices';
import { EntrySlider } from './EntrySlider';
import { thirdOfRow, TileGrid } from './TileGrid';
import { useEntryTaps } from './useEntryTaps';

export function MoodsSection() {
  const { t } = useI18nContext();
  const moods = useLogFormValue((form) => form.moods);
  const { toggleMood, setMoodIntensity } = useLogFormFields();
  const { choices, labelOf } = useLogChoices(LogOptionCategory.MOOD);
  const { opened, handlePress, handleLongPress } = useEntryTaps({ chosen: moods, toggle: toggleMood });
  const [isSheetOpen, setIsSheetOpen] = useState(false);

  const share = thirdOfRow(choices.map(({ label }) => label));

  return (
    <>
      <TileGrid>
        {choices.map(({ slug, label }) => (
          <SelectableTile
            key={slug}
            label={label}
            iconName={MOOD_ICONS[slug as MoodType]}
            selected={moods.has(slug)}
            accessibilityHint={t('log.detailsExpander')}
            onPress={() => handlePress(slug)}
            onLongPress={() => handleLongPress(slug)}
            longPressLabel={moods.has(slug) ? t('common.remove') : undefined}
            style={share}
          />
        ))}
        <SelectableTile
          label={t('logOptions.add')}
          iconName="add"
          selected={false}
          onPress={() => setIsSheetOpen(true)}
          style={share}
        />
      </TileGrid>
      {opened && (
        <EntrySlider
          label={labelOf(opened)}
          value={moods.get(opened)!}
          onChange={(intensity) => setMoodIntensity({ type: opened, intensity })}
        />
      )}
      <ManageOptionsSheet
        category={LogOptionCategory.MOOD}
        visible={isSheetOpen}
        onClose={() => setIsSheetOpen(false)}
      />
    </>
  );
}
