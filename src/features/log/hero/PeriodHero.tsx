/*
 * Asks how strong the bleeding is, with one tinted tile for each intensity. A tap toggles the flow
 * in the form, and the form's value decides what stands below the tiles. With a flow chosen that
 * is the switch for the start of the period, without one the button for no period. The two are
 * never on screen together.
 */
import { BleedingIntensity } from '@ambrel/domain';
import { Pressable, StyleSheet } from 'react-native';

import { useEnumTranslation, useI18nContext } from '@/i18n';
import { blendColors, Glyph, readableOn, Text, useTheme } from '@/ui';
import { useLogFormFields, useLogFormValue } from '../form/LogFormContext';
import { NoPeriodButton, PeriodStartSwitch } from '../sections/periodControls';
import { halfOfRow, hasLargeText, TileGrid } from '../sections/TileGrid';

/** The stronger the flow, the deeper its colour. */
const FLOW_TINTS: Readonly<Record<BleedingIntensity, number>> = {
  SPOTTING: 0.2,
  LIGHT: 0.35,
  MEDIUM: 0.6,
  HEAVY: 0.9,
};

/**
 * Takes no props: the tiles use the theme's period colour directly, not the accent that the hero
 * passes.
 */
export function PeriodHero() {
  const { t } = useI18nContext();
  const chosen = useLogFormValue((form) => form.bleedingIntensity);
  return (
    <>
      <TileGrid>
        {Object.values(BleedingIntensity).map((flow) => (
          <FlowTile key={flow} flow={flow} selected={flow === chosen} />
        ))}
      </TileGrid>
      {chosen ? <PeriodStartSwitch label={t('log.periodStartedShort')} /> : <NoPeriodButton />}
    </>
  );
}

function FlowTile({ flow, selected }: { flow: BleedingIntensity; selected: boolean }) {
  const { te } = useEnumTranslation();
  const { colors, borderRadius, typography } = useTheme().theme;
  const { toggleBleeding } = useLogFormFields();
  const label = te(`bleeding.${flow}`);
  // SPOTTING blends with a ratio of 0.2 and HEAVY with 0.9, so the background differs from tile to
  // tile.
  const fill = blendColors({ base: colors.surface, overlay: colors.period, ratio: FLOW_TINTS[flow] });
  // Chosen against the blended fill, because one text colour might not be readable on both the
  // palest and the deepest tile. The tick uses it too.
  const color = readableOn(fill, colors.text);

  // Selecting leaves the fill alone, as its depth already stands for the flow. The border and the
  // tick show the choice instead.
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label}
      aria-selected={selected}
      onPress={() => toggleBleeding(flow)}
      style={({ pressed }) => [
        styles.tile,
        hasLargeText() && halfOfRow,
        {
          borderRadius: borderRadius.md,
          borderColor: selected ? colors.text : 'transparent',
          backgroundColor: fill,
        },
        pressed && styles.pressed,
      ]}>
      {selected && <Glyph name="checkmark-circle" size={18} color={color} />}
      <Text
        variant="caption"
        numberOfLines={1}
        adjustsFontSizeToFit
        align="center"
        style={[styles.label, { color, fontFamily: typography.fontFamilyBold }]}>
        {label}
      </Text>
    </Pressable>
  );
}

/**
 * The border is 2 wide even when transparent, and the height is fixed, so a tile doesn't grow
 * taller when it is selected.
 */
const styles = StyleSheet.create({
  tile: {
    flexGrow: 1, // as wide as its word asks for
    height: 68,
    paddingHorizontal: 4,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
  },
  pressed: { opacity: 0.7 },
  label: { fontWeight: '700' },
});
