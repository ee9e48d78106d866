import { addBreadcrumb, BreadcrumbCategory } from '@ambrel/api-client';
import type { HealthPlatform, HealthSampleType } from '@ambrel/domain';

import { crashReporter } from '@/platform/crashReporter';

export enum HealthSyncPhase {
  READ = 'read',
  MUTATION = 'mutation',
}

/** She sees nothing of a failed exchange. We do. */
export function reportHealthSyncError(
  error: unknown,
  platform: HealthPlatform,
  phase: HealthSyncPhase,
  type?: HealthSampleType,
): void {
  addBreadcrumb({
    category: BreadcrumbCategory.HEALTH_SYNC,
    message: 'health sync failure',
    level: 'warning',
    data: { platform, phase, ...(type && { type }) },
  });
  try {
    crashReporter.captureError(error, {
      level: 'warning',
      tags: { feature: 'health-sync', phase, ...(type && { sampleType: type }) },
    });
  } catch {
    // a failure that can't be told is no second failure
  }
}
