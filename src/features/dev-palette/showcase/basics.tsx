/*
 * Shows the basic components: buttons, texts, chips, badges, cards, toggles and two kinds of bar.
 * Each sample group sits in a Block and takes no props. Chips and Toggles hold local state so that
 * they answer a press, while the others render fixed values. Only Chips reads the theme itself, to
 * give each chip the colour of its phase.
 */
import { CyclePhase } from '@ambrel/domain';
import { useState } from 'react';

import {
  Badge,
  Button,
  Card,
  Chip,
  CyclePositionBar,
  ProgressBar,
  Row,
  Text,
  TextLink,
  Toggle,
  useTheme,
} from '@/ui';
import { Block } from './Block';

/**
 * The buttons get no onPress, as they are here for their look; the text links are given an empty
 * one.
 */
export const Buttons = () => (
  <Block title="Buttons">
    <Button title="Primary" />
    <Button title="With an icon" icon="heart" />
    <Button title="Secondary" variant="secondary" />
    <Button title="Outline" variant="outline" />
    <Button title="Ghost" variant="ghost" />
    <Button title="Danger" variant="danger" />
    <Button title="Soft" variant="soft" />
    <Button title="Period" variant="period" icon="checkmark-circle" />
    <Button title="Quiet" variant="quiet" icon="close-circle" />
    <Button title="Plain" variant="plain" />
    <Button title="Plain danger" variant="plainDanger" />
    <Button title="Small" size="small" />
    <Button title="Loading" loading />
    <Button title="Disabled" disabled />
    <TextLink title="Text link" onPress={() => {}} />
    <TextLink title="Small text link" isSmall onPress={() => {}} />
  </Block>
);

export const Texts = () => (
  <Block title="Text">
    <Text variant="heading">Heading</Text>
    <Text variant="subheading">Subheading</Text>
    <Text>Body — the quick brown fox jumps over the lazy dog</Text>
    <Text variant="caption">Caption — secondary supporting copy</Text>
    <Text variant="label">Label</Text>
  </Block>
);

/**
 * The names serve as labels, as keys and as indexes into the theme's colours. The const assertion
 * keeps them as literals, so a name that is no colour token fails to compile.
 */
const PHASES = ['period', 'fertile', 'ovulation'] as const;

/**
 * One phase is selected at a time. A press stores the name instead of flipping a flag, so pressing
 * the selected chip again leaves it selected.
 */
export function Chips() {
  const { colors } = useTheme().theme;
  const [selected, setSelected] = useState<string>('fertile');
  return (
    <Block title="Chips" isRow>
      {PHASES.map((phase) => (
        <Chip
          key={phase}
          label={phase}
          color={colors[phase]}
          selected={phase === selected}
          onPress={() => setSelected(phase)}
        />
      ))}
    </Block>
  );
}

export const Badges = () => (
  <Block title="Badges" isRow>
    <Badge label="Default" />
    <Badge label="Success" variant="success" />
    <Badge label="Error" variant="error" />
    <Badge label="Warning" variant="warning" />
  </Block>
);

export const Cards = () => (
  <Block title="Cards">
    <Card>
      <Text>Standard card</Text>
      <Text variant="caption">Surface background with border</Text>
    </Card>
    <Card variant="selected">
      <Text>Selected card</Text>
      <Text variant="caption">Primary border + tinted background</Text>
    </Card>
    <Card variant="accent">
      <Text>Accent card</Text>
      <Text variant="caption">Left accent stripe</Text>
    </Card>
  </Block>
);

/**
 * The first switch follows isOn and starts on. The second is held at false, so neither its handler
 * nor the state can move it.
 */
export function Toggles() {
  const [isOn, setIsOn] = useState(true);
  return (
    <Block title="Toggle">
      <Row justify="space-between">
        <Text>Enabled</Text>
        <Toggle accessibilityLabel="Enabled" value={isOn} onValueChange={setIsOn} />
      </Row>
      <Row justify="space-between">
        <Text color="textSecondary">Disabled</Text>
        <Toggle accessibilityLabel="Disabled" value={false} onValueChange={() => {}} disabled />
      </Row>
    </Block>
  );
}

/**
 * The values double as React keys, so they have to differ from each other.
 */
export const Progress = () => (
  <Block title="Progress">
    {[0.25, 0.6, 1].map((progress) => (
      <ProgressBar key={progress} progress={progress} />
    ))}
  </Block>
);

/**
 * Shares of a 28-day cycle: 5 + 5 + 6 + 12 = 28, so the fractions add up to 1. If one share grows,
 * another has to shrink by as much.
 */
const CYCLE = [
  { phase: CyclePhase.MENSTRUAL, fraction: 5 / 28 },
  { phase: CyclePhase.FOLLICULAR, fraction: 5 / 28 },
  { phase: CyclePhase.OVULATION, fraction: 6 / 28 },
  { phase: CyclePhase.LUTEAL, fraction: 12 / 28 },
];

/**
 * The marker sits in the middle of day 10: nine days are over, so 9.5 / 28 is about 0.34. That
 * lies in the second segment, which ends at 10 / 28, or about 0.36. The spoken label repeats the
 * day and must change with the marker.
 */
export const CycleBar = () => (
  <Block title="Cycle position bar (partner hub)">
    <Card>
      <CyclePositionBar
        segments={CYCLE}
        markerFraction={9.5 / 28}
        accessibilityLabel="Cycle position: day 10 of 28"
      />
    </Card>
  </Block>
);
