import Constants from 'expo-constants';

const config = Constants.expoConfig;

/** Which build this is, as far as its configuration says so. */
export const appBuild = {
  version: config?.version ?? '',
  number: String(config?.ios?.buildNumber || config?.android?.versionCode || ''),
};
