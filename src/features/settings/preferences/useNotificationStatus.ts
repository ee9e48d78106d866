import { useEffect, useState } from 'react';

import { useI18nContext } from '@/i18n';
import { mayNotify } from '@/platform/notifications';

/** Whether the phone shows her our notifications. Empty until it has said so. */
export function useNotificationStatus(): string {
  const { t } = useI18nContext();
  const [isAllowed, setIsAllowed] = useState<boolean | null>(null);
  useEffect(() => {
    mayNotify().then(setIsAllowed, () => {});
  }, []);
  return isAllowed === null ? '' : t(isAllowed ? 'common.enabled' : 'common.disabled');
}
