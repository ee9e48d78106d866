/*
 * Offers the kinds of cervical mucus as tiles, with the temperature input below them. The choice
 * lives in the form: a tap toggles it there, and the new value comes back through the selector to
 * mark the tile. A button for taking a test follows only when the caller passes a handler for it.
 */
import { CervicalMucus } from '@ambrel/domain';
import { Pressable, StyleSheet } from 'react-native';

import { useEnumTranslation, useI18nContext } from '@/i18n';
import { Icon, legibleColor, SelectableTile, Text, useTheme, withOpacity } from '@/ui';
import { useLogFormFields, useLogFormValue } from '../form/LogFormContext';
import { TemperatureInput } from '../sections/TemperatureInput';
import { TileGrid, thirdOfRow } from '../sections/TileGrid';
import type { HeroBodyProps } from './LogHero';

/**
 * The tiles follow the order in which the enum declares its values, and a new value there gets a
 * tile here. Its label is looked up as `mucus.` plus the value, so it needs a translation too.
 */
const MUCUS = Object.values(CervicalMucus);

export function FertileHero({ accent, onTakeTest }: HeroBodyProps) {
  const { t } = useI18nContext();
  const { te } = useEnumTranslation();
  const chosen = useLogFormValue((form) => form.cervicalMucus);
  const { toggleMucus } = useLogFormFields();

  // Worked out from all the labels together, so that the tiles share one style.
  const share = thirdOfRow(MUCUS.map((mucus) => te(`mucus.${mucus}`)));

  return (
    <>
      <TileGrid>
        {MUCUS.map((mucus) => (
          <SelectableTile
            key={mucus}
            label={te(`mucus.${mucus}`)}
            selected={mucus === chosen}
            color={accent}
            onPress={() => toggleMucus(mucus)}
            style={share}
          />
        ))}
      </TileGrid>
      <TemperatureInput label={t('log.temperature')} />
      {onTakeTest && <TakeTestButton accent={accent} onPress={onTakeTest} />}
    </>
  );
}

/**
 * The icon has the plain accent, while the words go through `legibleColor` to be readable on the
 * theme's background. The border is the accent at 0.55 opacity.
 */
function TakeTestButton({ accent, onPress }: { accent: string; onPress: () => void }) {
  const { t } = useI18nContext();
  const { colors, spacing, borderRadius, typography } = useTheme().theme;
  return (
    <Pressable
      accessibilityRole="button"
      onPress={onPress}
      style={({ pressed }) => [
        styles.test,
        { gap: spacing.sm, borderRadius: borderRadius.md, borderColor: withOpacity(accent, 0.55) },
        pressed && styles.pressed,
      ]}>
      <Icon name="camera-outline" size={20} color={accent} />
      <Text
        style={{
          color: legibleColor(accent, colors),
          fontFamily: typography.fontFamilyBold,
          fontWeight: '700',
        }}>
        {t('log.takeATest')}
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  test: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
  },
  pressed: { opacity: 0.7 },
});
