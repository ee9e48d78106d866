import { screen } from '@testing-library/react-native';

import { renderApp } from '@/testing/renderApp';
import { VersionSection } from './VersionSection';

// What the package was built with lies inside it.
jest.mock('expo-constants', () => {
  const actual = jest.requireActual('expo-constants');
  const expoConfig = { ...actual.default.expoConfig, version: '2.3.0', android: { versionCode: 57 } };
  return { ...actual, __esModule: true, default: { ...actual.default, expoConfig } };
});

it('says which build runs here', () => {
  renderApp(<VersionSection />);
  expect(screen.getByText('Version 2.3.0 (build 57)')).toBeOnTheScreen();
});
