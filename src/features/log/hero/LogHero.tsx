/*
 * Draws the card with the day's main question. The variant picks a look, which names a theme
 * colour, an icon, the texts and the component that takes the answer. The card draws the frame and
 * the heading, then hands the resolved colour and the test handler to that component. The answer
 * itself goes from there to the form and never passes through this card.
 */
import type { TextKey } from '@ambrel/domain';
import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';

import { useI18nContext } from '@/i18n';
import { Icon, Row, Stack, Text, useTheme, type IconName, type ThemeColors } from '@/ui';
import { ContraceptionHero } from './ContraceptionHero';
import { FertileHero } from './FertileHero';
import { MoodHero } from './MoodHero';
import { PeriodHero } from './PeriodHero';
import { LogHeroVariant } from './useLogHero';

/**
 * The bodies import this as a type only, so their import of this module leaves no cycle at run
 * time.
 */
export interface HeroBodyProps {
  accent: string;
  /** Opens the tests, where the log offers them. */
  onTakeTest?: () => void;
}

interface Look {
  /**
   * The name of a theme colour, not the colour itself, so that it is looked up in the current
   * theme at each render.
   */
  accent: keyof ThemeColors;
  icon: IconName;
  title: TextKey;
  subtitle?: TextKey;
  Body: ComponentType<HeroBodyProps>;
}

/**
 * The `Record` type demands an entry for each variant: a new one doesn't compile until it has a
 * look here.
 */
const LOOKS: Readonly<Record<LogHeroVariant, Look>> = {
  PERIOD: {
    accent: 'period',
    icon: 'water',
    title: 'log.heroPeriodTitle',
    subtitle: 'log.heroPeriodSubtitle',
    Body: PeriodHero,
  },
  FERTILE: {
    accent: 'fertile',
    icon: 'egg-outline',
    title: 'log.heroFertileTitle',
    subtitle: 'log.heroFertileSubtitle',
    Body: FertileHero,
  },
  CONTRACEPTION: {
    accent: 'primary',
    icon: 'medkit-outline',
    title: 'log.heroPillTitle',
    Body: ContraceptionHero,
  },
  MOOD: { accent: 'primary', icon: 'happy-outline', title: 'log.heroMoodTitle', Body: MoodHero },
};

/**
 * Ovulation is no variant of its own. It has the same body as FERTILE, under another title and
 * colour and without a subtitle.
 */
const OVULATION_LOOK: Look = {
  accent: 'ovulation',
  icon: 'egg-outline',
  title: 'log.heroOvulationTitle',
  Body: FertileHero,
};

interface LogHeroProps extends Pick<HeroBodyProps, 'onTakeTest'> {
  variant: LogHeroVariant;
  isOvulation: boolean;
}

/** The day's key question, answered with one tap. */
export function LogHero({ variant, isOvulation, onTakeTest }: LogHeroProps) {
  const { t } = useI18nContext();
  const { colors, spacing, borderRadius } = useTheme().theme;
  // `isOvulation` counts only for FERTILE: with PERIOD and `isOvulation` true, the period look
  // stays.
  const isOvulationDay = variant === LogHeroVariant.FERTILE && isOvulation;
  const { icon, title, subtitle, Body, ...look } = isOvulationDay ? OVULATION_LOOK : LOOKS[variant];
  // Must be a six-digit hex colour, since two digits of alpha are added to it below: `14` is
  // 20/255, about 8%, and `33` is 51/255, or 20%.
  const accent = colors[look.accent];

  return (
    <Stack
      gap="md"
      style={[
        styles.card,
        {
          borderColor: `${accent}33`,
          backgroundColor: `${accent}14`,
          borderRadius: borderRadius.lg,
          padding: spacing.lg,
        },
      ]}>
      <Stack gap="xs">
        <Row gap="sm">
          <View style={[styles.icon, { backgroundColor: `${accent}26`, borderRadius: borderRadius.full }]}>
            <Icon name={icon} size={20} color={accent} />
          </View>
          <Text variant="subheading" accessibilityRole="header" style={styles.title}>
            {t(title)}
          </Text>
        </Row>
        {subtitle && <Text variant="caption">{t(subtitle)}</Text>}
      </Stack>
      <Body accent={accent} onTakeTest={onTakeTest} />
    </Stack>
  );
}

const styles = StyleSheet.create({
  card: { borderWidth: 1 },
  icon: { width: 36, height: 36, alignItems: 'center', justifyContent: 'center' },
  title: { flex: 1 },
});
