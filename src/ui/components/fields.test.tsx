/*
 * Tries the list, date and time fields inside small components that hold the value in state, so
 * that a choice has to pass through `onChange` and come back as text on the screen. Android's
 * `open` is a mock: the tests read the options of its last call and play the person's answer
 * through the `onChange` among them.
 */
import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { act, screen } from '@testing-library/react-native';
import { useState } from 'react';

import { renderApp } from '@/testing/renderApp';
import { DatePickerField } from './DatePickerField';
import { Select } from './Select';
import { TimePickerField } from './TimePickerField';

const button = (name: string) => screen.getByRole('button', { name });

it('chooses from a list', async () => {
  function Phase() {
    // 0 matches neither option, as their values are 1 and 2, so the placeholder shows first.
    const [value, setValue] = useState(0);
    const options = ['Follicular', 'Luteal'].map((label, i) => ({ label, value: i + 1 }));
    return (
      <Select label="Phase" placeholder="None yet" options={options} value={value} onChange={setValue} />
    );
  }
  const { user } = renderApp(<Phase />);
  expect(screen.getByText('None yet')).toBeOnTheScreen();

  await user.press(button('Phase'));
  await user.press(button('Luteal'));
  expect(screen.getByText('Luteal')).toBeOnTheScreen();
  expect(screen.queryByText('Follicular')).toBeNull(); // the list is closed
});

const open = jest.mocked(DateTimePickerAndroid.open);
/**
 * Answers the latest opening, so the field must have been pressed before. `act` lets the new state
 * render before the next expectation.
 */
const answer = (type: 'set' | 'dismissed', date?: Date) =>
  act(() => open.mock.lastCall![0].onChange!({ type } as never, date));

describe('a date', () => {
  function Birthday() {
    const [day, setDay] = useState('1990-03-05');
    return (
      <DatePickerField label="Birth date" value={day} onChange={setDay} maximumDate={new Date(2014, 0, 1)} />
    );
  }

  it('is the day that she sees, late in the evening too', async () => {
    const { user } = renderApp(<Birthday />);
    await user.press(button('Birth date'));
    // Months count from 0, so 2 is March. The picker must get local midnight, not midnight in UTC.
    expect(open.mock.lastCall![0]).toMatchObject({
      value: new Date(1990, 2, 5),
      maximumDate: new Date(2014, 0, 1),
    });

    // West of Greenwich, 23:30 is already February 1 in UTC; the local day has to be kept.
    answer('set', new Date(1991, 0, 31, 23, 30));
    expect(screen.getByText('January 31, 1991')).toBeOnTheScreen();
  });

  it('stays when she cancels', async () => {
    const { user } = renderApp(<Birthday />);
    await user.press(button('Birth date'));
    answer('dismissed');
    expect(screen.getByText('March 5, 1990')).toBeOnTheScreen();
  });
});

it('picks a time of day', async () => {
  function Reminder() {
    const [time, setTime] = useState('');
    return <TimePickerField label="Reminder" value={time} onChange={setTime} />;
  }
  const { user } = renderApp(<Reminder />);
  expect(screen.getByText('--:--')).toBeOnTheScreen();

  await user.press(button('Reminder'));
  answer('set', new Date(2024, 0, 1, 7, 5));
  expect(screen.getByText('07:05')).toBeOnTheScreen();

  // The second opening shows that the stored "07:05" is read back into the picker's hours and
  // minutes.
  await user.press(button('Reminder'));
  const { mode, value } = open.mock.lastCall![0];
  expect([mode, value.getHours(), value.getMinutes()]).toEqual(['time', 7, 5]);
  answer('dismissed');
  expect(screen.getByText('07:05')).toBeOnTheScreen();
});
