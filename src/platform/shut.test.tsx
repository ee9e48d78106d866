/*
 * Plays a sound and shows a date picker, then locks the app through the shared store and watches
 * what the two ask of the phone's libraries. The audio library is a mock, so nothing is really
 * played. The store outlives a test, which is why it is opened again after each one.
 */
import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { act, render } from '@testing-library/react-native';
import * as Audio from 'expo-audio';

import { playSound } from './audio';
import { DatePicker } from './DatePicker';
import { useShut } from './shut';

jest.mock('expo-audio', () => ({ createAudioPlayer: jest.fn(), RecordingPresets: {} }));
afterEach(() => useShut.setState({ isLocked: false }));

it('silences what is read aloud, and starts nothing while the app is shut', () => {
  const player = { addListener: () => ({ remove: () => {} }), play: jest.fn(), remove: jest.fn() };
  jest.mocked(Audio.createAudioPlayer).mockReturnValue(player as never);
  const onEnd = jest.fn();
  playSound('her answer', onEnd);
  expect(onEnd).not.toHaveBeenCalled();

  useShut.setState({ isLocked: true });
  // Being silenced counts as an end: whoever waits for `onEnd` hears of it, once for each sound.
  expect(onEnd).toHaveBeenCalledTimes(1);
  playSound('the next', onEnd);
  expect(onEnd).toHaveBeenCalledTimes(2);
  expect(player.play).toHaveBeenCalledTimes(1);
  // The mock hands out the same player whenever it is asked, so these counts run over both sounds.
  expect(player.remove).toHaveBeenCalledTimes(2);
});

it("closes the phone's own picker, which would stand over the lock", () => {
  const dismiss = jest.mocked(DateTimePickerAndroid.dismiss).mockResolvedValue(true);
  render(<DatePicker onChange={() => {}} />);
  expect(dismiss).not.toHaveBeenCalled();
  act(() => useShut.setState({ isLocked: true }));
  expect(dismiss).toHaveBeenCalledWith('date');
});
