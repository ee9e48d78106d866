// West of Greenwich, where a day read as UTC is the day before. `npm test` runs what a time zone can touch east of it as well.
process.env.TZ ??= 'America/Los_Angeles';

/** @type {import('jest').Config} */
module.exports = {
  preset: 'jest-expo/android',
  resolver: 'react-native-worklets/jest/resolver',
  moduleNameMapper: { '^@expo/ui/jetpack-compose$': 'client-only' }, // empty, for 70 modules of a toolbar that we don't use
  roots: ['<rootDir>/src', '<rootDir>/service'],
  setupFiles: ['<rootDir>/src/testing/timeZoneWatch.ts', '<rootDir>/src/testing/phone.ts'],
  testTimeout: 60_000, // beside the browser journeys, everything takes its time
  setupFilesAfterEnv: ['<rootDir>/src/testing/setup.ts'],
};
