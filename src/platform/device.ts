import Constants from 'expo-constants';
import DeviceInfo from 'react-native-device-info';

export const device = {
  isTablet: DeviceInfo.isTablet(),
  /** The app's version, "0.0.0" when the build has none. */
  appVersion: Constants.expoConfig?.version ?? '0.0.0',
  /** The package that installed the app; "unknown" for a file opened by hand. */
  installer: (): string => DeviceInfo.getInstallerPackageNameSync(),
};
