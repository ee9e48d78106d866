import { crashReporter } from '@/platform/crashReporter';

export enum BreadcrumbCategory {
  AUTH = 'auth',
  DAILY_LOG = 'daily-log',
  CALENDAR = 'calendar',
  HEALTH_SYNC = 'health-sync',
  AI = 'ai',
  SECURE_STORE = 'secure-store',
  PERMISSION = 'permission',
}

export enum PeriodMarkKind {
  START = 'start',
  CONFIRM = 'confirm',
  END = 'end',
  NONE = 'no-period',
}

interface BreadcrumbDetails {
  category: BreadcrumbCategory;
  message: string;
  data?: Record<string, unknown>;
  level?: 'info' | 'warning';
}

/** Leaves a note for the crash reporter about what happened on the way. She sees nothing of it. */
export function addBreadcrumb({ category, message, data, level = 'info' }: BreadcrumbDetails): void {
  try {
    crashReporter.addBreadcrumb({ category, message, level, ...(data && { data }) });
  } catch {
    // a note that can't be left is no reason to fail
  }
}
