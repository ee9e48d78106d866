import { appBuild } from './appBuild';

const userAgent = globalThis.navigator?.userAgent ?? '';

export const device = {
  // Android tablets leave "Mobile" out of their name. A wide window alone makes no tablet.
  isTablet: /iPad|Tablet/i.test(userAgent) || (/Android/i.test(userAgent) && !/Mobile/i.test(userAgent)),
  appVersion: appBuild.version || '0.0.0',
  installer: (): string | null => 'browser',
};
