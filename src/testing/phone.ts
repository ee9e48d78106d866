// What stands in for the phone in tests, in place before any of our modules loads.

import 'react-native-gesture-handler/jestSetup';

import { AccessibilityInfo, AppState } from 'react-native';

AppState.currentState = 'active';
AccessibilityInfo.isReduceMotionEnabled = async () => true; // what enters can be pressed at once

jest.mock('@react-native-async-storage/async-storage', () =>
  jest.requireActual('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);
jest.mock('react-native-device-info', () =>
  jest.requireActual('react-native-device-info/jest/react-native-device-info-mock'),
);
jest.mock('@react-native-community/datetimepicker', () => ({
  DateTimePickerAndroid: { open: jest.fn(), dismiss: jest.fn() },
}));
jest.mock('react-native-share', () => ({ open: async () => {} }));
jest.mock('expo-font', () => ({ ...jest.requireActual('expo-font'), isLoaded: () => true })); // the icons
// A phone that may not receive anything until a test allows it.
jest.mock('expo-notifications', () => ({
  AndroidImportance: {},
  SchedulableTriggerInputTypes: {},
  DEFAULT_ACTION_IDENTIFIER: 'tap',
  setNotificationHandler: () => {},
  getPermissionsAsync: async () => ({ granted: false }),
  requestPermissionsAsync: async () => ({ granted: false }),
  setNotificationChannelAsync: async () => null,
  // Of the installation, whoever is signed in, unless it is asked for under another name.
  getExpoPushTokenAsync: async ({ deviceId = 'this phone' }) => ({
    type: 'expo',
    data: `token of ${deviceId}`,
  }),
  setAutoServerRegistrationEnabledAsync: async () => {},
  addNotificationReceivedListener: () => ({ remove: () => {} }),
  addNotificationResponseReceivedListener: () => ({ remove: () => {} }),
  getLastNotificationResponse: () => null,
  clearLastNotificationResponse: () => {},
  setNotificationCategoryAsync: async () => null,
  registerTaskAsync: async () => null,
  scheduleNotificationAsync: async () => '',
  dismissNotificationAsync: async () => {},
  setBadgeCountAsync: async () => true,
  getPresentedNotificationsAsync: async () => [],
  dismissAllNotificationsAsync: async () => {},
  cancelAllScheduledNotificationsAsync: async () => {},
  unregisterForNotificationsAsync: async () => {},
}));
// The library's own stand-in forgets a shared value whenever the component renders again.
jest.mock('react-native-reanimated', () => {
  const reanimated = jest.requireActual('react-native-reanimated');
  const { useState } = jest.requireActual('react');
  return {
    ...reanimated,
    __esModule: true,
    useSharedValue: (initial: unknown) => useState(() => reanimated.makeMutable(initial))[0],
  };
});
jest.mock('react-native-keyboard-controller', () =>
  jest.requireActual('react-native-keyboard-controller/jest'),
);
jest.mock('@sentry/react-native', () => ({
  init: () => {},
  wrap: (Root: unknown) => Root,
  setUser: () => {},
  addBreadcrumb: () => {},
  captureException: () => {},
  close: async () => {},
}));
// The same stand-in as in the browser: see healthStore.ts beside this file.
jest.mock('@/platform/healthStore', () => jest.requireActual('@/platform/healthStore.web'));
// A test has no files. It names one by an address that holds the content itself: `data:image/png;base64,…`.
jest.mock('@/platform/formPart', () => ({
  toFormPart: async ({ uri, type }: { uri: string; type: string }) =>
    new Blob([Buffer.from(uri.split(',')[1] ?? '', 'base64')], { type }),
}));
// Answered by the local service: see localService.ts.
jest.mock('@/platform/streamingFetch', () => ({ streamingFetch: jest.fn() }));
