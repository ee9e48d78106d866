/*
 * Gives an invite code's row its copy and share actions, and a `copied` mark that goes out by
 * itself. Failures of both actions are swallowed, so a failed copy shows up only as a missing
 * mark.
 */
import { useEffect, useState } from 'react';

import { useI18nContext } from '@/i18n';
import { WEB_ORIGIN } from '@/platform/buildSettings';
import { copyText } from '@/platform/clipboard';
import { share } from '@/platform/share';
import { haptics } from '@/ui';

const COPIED_MS = 2000;

export function useInviteCodeRow(code: string) {
  const { t } = useI18nContext();
  const [copied, setCopied] = useState(false);

  // Copying again while the mark is on does not restart the timer: after copies at 0 and 1500 ms
  // it still goes out at 2000.
  useEffect(() => {
    if (!copied) return;
    const timer = setTimeout(() => setCopied(false), COPIED_MS);
    return () => clearTimeout(timer);
  }, [copied]);

  const handleCopy = () =>
    copyText(code).then(
      () => {
        haptics.success();
        setCopied(true);
      },
      () => {},
    );
  const handleShare = () => {
    const url = `${WEB_ORIGIN}/invite/${code}`;
    share({ message: t('partners.shareMessage', { url }), url }).catch(() => {});
  };

  return { copied, handleCopy, handleShare };
}
