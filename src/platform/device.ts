import DeviceInfo from 'react-native-device-info';

import { appBuild } from './appBuild';

export const device = {
  isTablet: DeviceInfo.isTablet(),
  /** The app's version, "0.0.0" when the build has none. */
  appVersion: appBuild.version || '0.0.0',
  /** The package that installed the app, or null for a file that was opened by hand. */
  installer(): string | null {
    const name = DeviceInfo.getInstallerPackageNameSync();
    return name && name !== 'unknown' ? name : null; // "unknown" is the library's word for none
  },
};
