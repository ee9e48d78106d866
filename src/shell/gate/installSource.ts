import { device } from '@/platform/device';

export type InstallSource = 'googleplay' | 'rustore' | 'apk' | 'unknown';

const SOURCES: Record<string, InstallSource> = {
  'com.android.vending': 'googleplay',
  'ru.vk.store': 'rustore',
};

/** Where the app was installed from, and so where she updates it. */
export function getInstallSource(): InstallSource {
  const installer = device.installer();
  return installer === null ? 'apk' : (SOURCES[installer] ?? 'unknown');
}
