/*
 * Checks how a pressable row divides its texts between name and hint: without a label the name
 * takes all three, and with one the hint keeps those the label doesn't contain.
 */
import { screen } from '@testing-library/react-native';

import { renderApp } from '@/testing/renderApp';
import { ListRow } from './ListRow';

it.each([
  [undefined, 'Iron, Daily, 14 mg', undefined],
  ['Iron', 'Iron', 'Daily, 14 mg'],
  ['Dose of Iron: 14 mg', 'Dose of Iron: 14 mg', 'Daily'],
])('says all that it shows, also when it is called %j', (accessibilityLabel, name, hint) => {
  const texts = { title: 'Iron', subtitle: 'Daily', value: '14 mg' };
  renderApp(<ListRow {...texts} accessibilityLabel={accessibilityLabel} onPress={() => {}} />);
  expect(screen.getByRole('button', { name }).props.accessibilityHint).toBe(hint);
});
