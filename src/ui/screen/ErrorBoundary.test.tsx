/*
 * Runs the boundary through a fault, a retry that fails again and one that succeeds, with a query
 * whose data decides whether the screen throws.
 */
import { useQuery } from '@tanstack/react-query';
import { screen } from '@testing-library/react-native';

import { crashReporter } from '@/platform/crashReporter';
import { renderApp } from '@/testing/renderApp';
import { Text } from '../components/Text';
import { ErrorBoundary } from './ErrorBoundary';

it('reports a fault and gives her another try, with records that are read anew', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {}); // React's own report
  const report = jest.spyOn(crashReporter, 'captureError');
  // The first two reads give "broken" and later ones "Her day", so one retry is not enough.
  const read = jest
    .fn(async () => 'Her day')
    .mockResolvedValueOnce('broken')
    .mockResolvedValueOnce('broken');
  const Screen = () => {
    const { data } = useQuery({ queryKey: ['day'], queryFn: read });
    if (data === 'broken') throw new Error(data);
    return <Text>{data}</Text>;
  };
  const { user } = renderApp(
    <ErrorBoundary>
      <Screen />
    </ErrorBoundary>,
  );
  expect(await screen.findByText('Something went wrong')).toBeOnTheScreen();
  expect(report).toHaveBeenCalledWith(new Error('broken'), expect.anything());

  await user.press(screen.getByRole('button', { name: 'Retry' }));
  // The button is disabled while a try is under way, so the second press waits until it is no
  // longer busy.
  await user.press(await screen.findByRole('button', { name: 'Retry', busy: false }));
  expect(await screen.findByText('Her day')).toBeOnTheScreen();
});
