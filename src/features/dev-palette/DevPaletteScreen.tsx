/*
 * Puts the controls of the look at the top of a screen and the samples beneath them.
 * usePaletteScreen supplies the current choices, the section switches and the callbacks, and the
 * chips only pass presses on to it. The choices are not handed down to the samples as props; the
 * colour grid and the scales read the resulting theme through useTheme.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Chip, Row, ScreenContainer, Stack, Text, useTheme } from '@/ui';
import { capitalized, ChipRow } from './ChipRow';
import { ColorGrid } from './ColorGrid';
import { SpacingRuler, TypographyScale } from './scales';
import { ComponentShowcase } from './showcase/ComponentShowcase';
import { COLOR_SCHEMES, SHAPES, THEME_NAMES, usePaletteScreen, type Section } from './usePaletteScreen';

/** The bench of the design: every colour, scale and component in the look of the moment. In English, for ourselves. */
export function DevPaletteScreen() {
  const { colors } = useTheme().theme;
  const palette = usePaletteScreen();
  // Maps each section name to a boolean. The keys produce the chips; the values mark a chip as
  // selected and decide whether its chapter is rendered. A new key would get a chip by itself, but
  // nothing would appear below until a Chapter is added for it.
  const { sections } = palette;

  return (
    <ScreenContainer style={styles.screen}>
      <Text variant="heading" accessibilityRole="header">
        Dev Palette
      </Text>

      <Control title="Theme">
        <ChipRow items={THEME_NAMES} selected={palette.themeName} onSelect={palette.selectTheme} />
      </Control>
      <Control title="Color Scheme">
        <ChipRow items={COLOR_SCHEMES} selected={palette.colorScheme} onSelect={palette.selectColorScheme} />
      </Control>
      <Control title="Shape">
        <ChipRow items={SHAPES} selected={palette.shape} onSelect={palette.selectShape} />
      </Control>
      <Control title="Sections">
        <Row gap="sm" wrap>
          {(Object.keys(sections) as Section[]).map((section) => (
            <Chip
              key={section}
              filled
              label={capitalized(section)}
              selected={sections[section]}
              onPress={() => palette.toggleSection(section)}
            />
          ))}
        </Row>
      </Control>

      <View style={[styles.divider, { backgroundColor: colors.border }]} />

      {sections.colors && (
        <Chapter title="Color Tokens">
          <ColorGrid />
        </Chapter>
      )}
      {sections.typography && (
        <Chapter title="Typography Scale">
          <TypographyScale />
        </Chapter>
      )}
      {sections.spacing && (
        <Chapter title="Spacing Scale">
          <SpacingRuler />
        </Chapter>
      )}
      {sections.components && (
        <Chapter title="Component Showcase">
          <ComponentShowcase />
        </Chapter>
      )}
    </ScreenContainer>
  );
}

interface TitledProps {
  title: string;
  children: ReactNode;
}

/**
 * The title is plain label text here, whereas Chapter announces its title as a header to screen
 * readers.
 */
function Control({ title, children }: TitledProps) {
  return (
    <Stack gap="sm">
      <Text variant="label" color="textSecondary">
        {title}
      </Text>
      {children}
    </Stack>
  );
}

/**
 * A chapter that is switched off is unmounted, so state inside it, such as text typed into a
 * showcase field, starts afresh when it is shown again.
 */
function Chapter({ title, children }: TitledProps) {
  return (
    <Stack gap="md">
      <Text variant="subheading" accessibilityRole="header">
        {title}
      </Text>
      {children}
    </Stack>
  );
}

const styles = StyleSheet.create({
  screen: { gap: 16 },
  divider: { height: 1 },
});
