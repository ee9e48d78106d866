import { useEffect, useState } from 'react';

import { copyText } from '@/platform/clipboard';
import { onNotificationReceived } from '@/platform/notifications';

const COPIED_MS = 3000;

export function useLoginCodeModal() {
  const [code, setCode] = useState('');
  const [visible, setVisible] = useState(false);
  const [copied, setCopied] = useState(false);

  useEffect(
    () =>
      onNotificationReceived((data) => {
        if (data.type !== 'login_code' || typeof data.code !== 'string') return;
        setCode(data.code);
        setVisible(true);
        setCopied(false);
      }),
    [],
  );

  useEffect(() => {
    if (!copied) return;
    const timer = setTimeout(() => setCopied(false), COPIED_MS);
    return () => clearTimeout(timer);
  }, [copied]);

  const handleCopy = () =>
    copyText(code).then(
      () => setCopied(true),
      () => {},
    );
  const handleDismiss = () => {
    setVisible(false);
    setCode('');
    setCopied(false);
  };

  return { visible, code, copied, handleCopy, handleDismiss };
}
