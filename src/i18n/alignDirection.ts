import { isRTLLocale } from '@ambrel/domain';

import { layoutDirection } from '@/platform/layoutDirection';
import { detectDeviceLocale } from './I18nProvider';
import { readStoredLocale } from './storedLocale';

/** Chooses the direction of the next start by the language that the app will show. Acts with the start of the app. */
export async function alignNativeRtlToAppLocale(): Promise<void> {
  try {
    const isRTL = isRTLLocale((await readStoredLocale()) ?? detectDeviceLocale());
    if (layoutDirection.isRTL() !== isRTL) layoutDirection.force(isRTL);
  } catch {
    // the layout stays as the phone has it
  }
}

layoutDirection.allowRTL();
void alignNativeRtlToAppLocale();
