/*
 * Shows components in their less common states: disabled and counted chips, tiles, icons, avatars,
 * skeletons, empty and failed views, and long or right-to-left texts. ChipStates and Tiles each
 * share a single flag among their samples, so one press changes several at once. The other blocks
 * hold no state, and their handlers do nothing.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import {
  Badge,
  Button,
  Card,
  Chip,
  Divider,
  EmptyState,
  ErrorRetry,
  Glyph,
  Icon,
  IconBadge,
  IconButton,
  Row,
  SelectableTile,
  SkeletonCard,
  SkeletonForm,
  SkeletonText,
  Text,
  UserAvatar,
  useTheme,
} from '@/ui';
import { Block } from './Block';
import { SAMPLE_PICTURE } from './samplePicture';

/**
 * A stand-still handler for samples that take a press but have nothing to change.
 */
const nothing = () => {};

/**
 * The first four chips follow the same flag, so pressing one flips them all. The last two are
 * disabled with a fixed selection, one off and one on, to show both looks.
 */
export function ChipStates() {
  const [isSelected, setIsSelected] = useState(true);
  const toggle = () => setIsSelected(!isSelected);
  return (
    <Block title="Chip states" isRow>
      <Chip label="With icon" icon="water-outline" selected={isSelected} onPress={toggle} />
      <Chip label="Filled" icon="water-outline" filled selected={isSelected} onPress={toggle} />
      <Chip label="Count" count={3} selected={isSelected} onPress={toggle} />
      <Chip label="Filled count" count={12} filled selected={isSelected} onPress={toggle} />
      <Chip label="Disabled" disabled selected={false} onPress={nothing} />
      <Chip label="Disabled" disabled filled selected onPress={nothing} />
    </Block>
  );
}

export function Tiles() {
  const { colors } = useTheme().theme;
  const [isSelected, setIsSelected] = useState(true);
  // The props common to the tiles. "Add custom" sets selected to false after the spread and so
  // never looks selected, though a press on it still flips the other three. Placed before the
  // spread, that false would be overwritten.
  const tile = { selected: isSelected, onPress: () => setIsSelected(!isSelected), style: styles.tile };
  return (
    <Block title="Selectable tiles" isRow>
      <SelectableTile label="Calm" iconName="leaf-outline" {...tile} />
      <SelectableTile label="Egg white" color={colors.fertile} {...tile} />
      <SelectableTile label="Schmerzen im unteren Rücken" {...tile} />
      <SelectableTile label="Add custom" iconName="add" {...tile} selected={false} />
    </Block>
  );
}

/**
 * Icon and Glyph get the same props, so the two can be compared. The badge's background appends 20
 * to the colour as a hex alpha: 32 of 255, about 13 percent. This works for a six-digit hex token;
 * with a short #RGB or an rgba() string the result would not be a valid colour.
 */
export function Icons() {
  const { colors } = useTheme().theme;
  return (
    <Block title="Icons" isRow>
      <IconButton icon="add" accessibilityLabel="Add" onPress={nothing} />
      <IconButton icon="heart" accessibilityLabel="Like" color={colors.period} onPress={nothing} />
      <IconButton icon="trash-outline" accessibilityLabel="Delete" disabled />
      <Icon name="sunny" size={24} color={colors.warning} />
      <Glyph name="sunny" size={24} color={colors.warning} />
      <IconBadge icon="moon-outline" />
      <IconBadge icon="flower-outline" color={colors.ovulation} backgroundColor={`${colors.ovulation}20`} />
    </Block>
  );
}

/**
 * The avatars cover a picture, a name alone, a picture that fails to load, and neither of the two.
 * The .invalid domain is reserved and never resolves, so the failing case fails on any network.
 */
export const Avatars = () => (
  <Block title="Avatars" isRow>
    <UserAvatar avatarUrl={SAMPLE_PICTURE} name="Anna" size={64} />
    <UserAvatar name="anna maria" size={64} />
    <UserAvatar avatarUrl="https://example.invalid/gone.jpg" name="Gone Picture" />
    <UserAvatar />
    <UserAvatar name="Anna" size={36} />
  </Block>
);

export const Skeletons = () => (
  <Block title="Skeletons">
    <SkeletonText />
    <SkeletonCard />
    <SkeletonForm fields={1} />
  </Block>
);

/**
 * The empty view offers a first action and the failed one a retry; each sits in a card, as part of
 * a screen would.
 */
export const EmptyStates = () => (
  <Block title="Nothing there, or not loaded">
    <Card>
      <EmptyState
        icon="calendar-outline"
        title="Nothing here yet"
        message="What you log shows up here."
        actionLabel="Log today"
        onAction={nothing}
      />
    </Card>
    <Card>
      <ErrorRetry compact onRetry={nothing} />
    </Card>
  </Block>
);

/** Long German words, and Arabic among left-to-right texts. */
export const LongTexts = () => (
  <Block title="Long and foreign texts">
    <Card variant="accent">
      <Text variant="heading">Schwangerschaftsvorsorgeuntersuchung</Text>
      <Text>Der Eisprung findet voraussichtlich zwischen dem 14. und dem 17. Dezember statt.</Text>
      <Divider spacing={12} />
      <Text variant="subheading">الإباضة متوقعة خلال ثلاثة أيام</Text>
      <Text variant="caption">سجّلي يومك في ثوانٍ، وسنخبرك بما سيأتي بعد ذلك.</Text>
    </Card>
    <Button title="Empfängnisverhütungserinnerung für alle Zyklusphasen einrichten" />
    <Row gap="sm" wrap>
      <Chip label="Brustempfindlichkeit und Spannungsgefühl" selected onPress={nothing} />
      <Chip label="تقلصات أسفل البطن" selected={false} onPress={nothing} />
      <Badge label="Voraussichtlich fruchtbar" variant="success" />
    </Row>
  </Block>
);

/**
 * Three tiles fit on a line: 90 percent plus two gaps of 8 from Block, once the row is at least
 * 160 wide. The fourth wraps, and flexGrow stretches it over the line it has to itself.
 */
const styles = StyleSheet.create({
  tile: { flexBasis: '30%', flexGrow: 1 },
});
