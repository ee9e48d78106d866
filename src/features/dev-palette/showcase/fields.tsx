/*
 * Shows the select, the accordion and the text, date and time fields. Most inputs are controlled
 * by local state; the email and the locked field use defaultValue, so their text is not tracked
 * here.
 */
import { addDays } from '@ambrel/domain';
import { useState } from 'react';

import { Accordion, DatePickerField, Select, Text, TextInput, TimePickerField } from '@/ui';
import { Block } from './Block';

/**
 * "Luteal" becomes the value "luteal". The initial state in SelectBlock has to match one of these
 * lower-case values.
 */
const PHASES = ['Follicular', 'Ovulation', 'Luteal'].map((label) => ({ label, value: label.toLowerCase() }));

export function SelectBlock() {
  const [phase, setPhase] = useState('follicular');
  return (
    <Block title="Select">
      <Select label="Cycle phase" options={PHASES} value={phase} onChange={setPhase} />
    </Block>
  );
}

export const AccordionBlock = () => (
  <Block title="Accordion">
    <Accordion title="What is a cycle phase?" defaultExpanded>
      <Text color="textSecondary">
        Each phase maps to a theme token used across the calendar and insights.
      </Text>
    </Accordion>
  </Block>
);

export function Fields() {
  const [name, setName] = useState('');
  const [day, setDay] = useState('');
  const [time, setTime] = useState('');
  // Taken anew on each render, and both limits derive from it: the range runs from 294 days, or 42
  // weeks, before today up to today.
  const today = new Date();
  return (
    <Block title="Fields">
      <TextInput label="Name" placeholder="Your name" value={name} onChangeText={setName} />
      <TextInput label="Email" defaultValue="anna@" error="Enter a valid email address" />
      <TextInput label="Not editable" defaultValue="anna@example.com" editable={false} />
      <DatePickerField
        label="First day of the last period"
        placeholder="Choose a day"
        value={day}
        onChange={setDay}
        minimumDate={addDays(today, -294)}
        maximumDate={today}
      />
      <TimePickerField label="Reminder" value={time} onChange={setTime} />
      <TimePickerField placeholder="No label, and a time" value="07:05" onChange={() => {}} />
    </Block>
  );
}
