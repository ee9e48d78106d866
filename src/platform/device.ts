import Constants from 'expo-constants';
import DeviceInfo from 'react-native-device-info';

export const device = {
  isTablet: DeviceInfo.isTablet(),
  /** The app's version, "0.0.0" when the build has none. */
  appVersion: Constants.expoConfig?.version ?? '0.0.0',
  /** The package that installed the app, or null for a file that was opened by hand. */
  installer(): string | null {
    const name = DeviceInfo.getInstallerPackageNameSync();
    return name && name !== 'unknown' ? name : null; // "unknown" is the library's word for none
  },
};
