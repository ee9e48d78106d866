import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { act, screen } from '@testing-library/react-native';

import { signIn, startLocalService } from '@/testing/localService';
import { renderApp } from '@/testing/renderApp';
import { BirthDateRow } from './BirthDateRow';

const service = startLocalService();

it('saves the very day that she has picked, within the years that make sense', async () => {
  await signIn('fresh@example.com');
  const { user } = renderApp(<BirthDateRow />);
  await user.press(screen.getByRole('button', { name: /^Birth date/ }));
  await user.press(screen.getByRole('button', { name: 'Birth date' }));

  const { minimumDate, maximumDate, onChange } = jest.mocked(DateTimePickerAndroid.open).mock.calls[0]![0];
  const thisYear = new Date().getFullYear();
  expect([minimumDate, maximumDate].map((date) => thisYear - date!.getFullYear())).toEqual([100, 10]);

  await act(async () => onChange?.({ type: 'set' } as never, new Date(1990, 2, 5)));
  expect(await screen.findByText('March 5, 1990')).toBeOnTheScreen();
  expect(service.test.requests.find(({ method }) => method === 'PATCH')!.body).toEqual({
    birthDate: '1990-03-05T00:00:00.000Z',
  });
});
