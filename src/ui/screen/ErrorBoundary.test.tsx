import { screen } from '@testing-library/react-native';

import { crashReporter } from '@/platform/crashReporter';
import { renderApp } from '@/testing/renderApp';
import { Text } from '../components/Text';
import { ErrorBoundary } from './ErrorBoundary';

it('reports a fault and gives her another try', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {}); // React's own report
  const report = jest.spyOn(crashReporter, 'captureError');
  let isBroken = true;
  const Screen = () => {
    if (isBroken) throw new Error('broken');
    return <Text>Her day</Text>;
  };
  const { user } = renderApp(
    <ErrorBoundary>
      <Screen />
    </ErrorBoundary>,
  );
  expect(screen.getByText('Something went wrong')).toBeOnTheScreen();
  expect(report).toHaveBeenCalledWith(new Error('broken'), expect.anything());

  isBroken = false;
  await user.press(screen.getByRole('button', { name: 'Retry' }));
  expect(screen.getByText('Her day')).toBeOnTheScreen();
});
