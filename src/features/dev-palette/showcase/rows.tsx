/*
 * Shows screen and month headers, the rows of a group, several ways to choose one of a few, and
 * notices. Handlers that lead nowhere are empty; the state is limited to the app lock switch and
 * the chosen look. The long German title recurs among the samples to put their layout under
 * strain.
 */
import { useState } from 'react';

import {
  ChoiceChips,
  LabelValueRow,
  ListGroup,
  ListRow,
  MonthHeader,
  Notice,
  RadioRows,
  ScreenHeader,
  SegmentedChoice,
  SwitchRow,
  IconButton,
} from '@/ui';
import { Block } from './Block';

/**
 * Long compounds leave few places to break a line, which a short English title would not reveal.
 */
const LONG = 'Benachrichtigungseinstellungen für Verhütungserinnerungen';

/**
 * The month shown differs from the month of todayStr, so there is a today to go back to.
 */
export const Headers = () => (
  <Block title="Headers">
    <ScreenHeader
      title="Daily log"
      onBack={() => {}}
      action={<IconButton icon="options-outline" accessibilityLabel="Settings" onPress={() => {}} />}
    />
    <ScreenHeader title={LONG} onBack={() => {}} />
    <MonthHeader
      monthDay="2026-09-01"
      onPrevious={() => {}}
      onNext={() => {}}
      wayToToday={{ todayStr: '2026-12-24', onPress: () => {} }}
    />
  </Block>
);

/**
 * isOn drives the app lock alone; the long switch row is held at false and disabled. The row with
 * a version number has no onPress, as the sample of a row that opens nothing.
 */
export function Rows() {
  const [isOn, setIsOn] = useState(true);
  return (
    <Block title="Rows of a group">
      <ListGroup title="Account" detail="3 changes">
        <ListRow icon="person-outline" title="Name" value="Sara" onPress={() => {}} />
        <ListRow icon="notifications-outline" title={LONG} subtitle={LONG} onPress={() => {}} />
        <SwitchRow icon="finger-print-outline" title="App lock" value={isOn} onValueChange={setIsOn} />
        <SwitchRow title={LONG} value={false} onValueChange={() => {}} disabled />
        <ListRow icon="information-circle-outline" title="Says something and opens nothing" value="1.0.0" />
        <ListRow icon="download-outline" title="Under way" onPress={() => {}} loading />
        <ListRow icon="trash-outline" title="Delete account" isDanger onPress={() => {}} trailing={null} />
      </ListGroup>
    </Block>
  );
}

/**
 * "Floral" gets the value "floral", which is also the look that Choices starts with.
 */
const LOOKS = ['Pastel', 'Floral', 'Minimal'].map((label) => ({ label, value: label.toLowerCase() }));

/**
 * A single look feeds all four controls, so a choice in one moves the others too. The symbols are
 * picked by position: index 0 gives ← and index 2 gives ✕. A fourth option would get undefined,
 * and an emoji in that string would be cut in half, as indexing counts UTF-16 units. The chips
 * show the lower-case values, because labelOf returns the choice unchanged.
 */
export function Choices() {
  const [look, setLook] = useState('floral');
  return (
    <Block title="One of a few">
      <SegmentedChoice accessibilityLabel="Theme" options={LOOKS} value={look} onChange={setLook} />
      <SegmentedChoice
        accessibilityLabel="The same in symbols"
        options={LOOKS.map((option, index) => ({ ...option, symbol: '←→✕'[index] }))}
        value={look}
        onChange={setLook}
      />
      <ChoiceChips
        label="Theme"
        choices={LOOKS.map(({ value }) => value)}
        selected={look}
        labelOf={(choice) => choice}
        onPress={setLook}
      />
      <ListGroup>
        <RadioRows
          options={LOOKS.map((option) => ({ ...option, description: 'What it is like' }))}
          value={look}
          onChange={setLook}
        />
      </ListGroup>
    </Block>
  );
}

/**
 * Tones are set beside each other, and the long text is tried both as the body of a notice and as
 * the label of a row.
 */
export const Notices = () => (
  <Block title="Notices and facts">
    <Notice text="Something to know." />
    <Notice tone="success" text="A code is on its way." />
    <Notice tone="warning" title="Expires soon" text={LONG} />
    <Notice tone="danger" text="Your pill is two days late." />
    <LabelValueRow label="Next period in" value="5 days" />
    <LabelValueRow label={LONG} value="28 Tage" color="error" />
  </Block>
);
