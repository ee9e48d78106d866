import {
  couldNotLoad,
  useGenerateTelegramLink,
  useTelegramLinkStatus,
  useUnlinkTelegram,
} from '@ambrel/api-client';
import { useEffect, useState } from 'react';

import { useI18nContext } from '@/i18n';
import { onReturnToForeground } from '@/platform/appState';
import { openAppLink, openWebPage } from '@/platform/openLink';
import { useConfirm, useSave, useSnackbar } from '@/ui';
import { telegramDeepLinkToHttps } from './telegramWebLink';

const ASK_EVERY_MS = 3000;
const MAX_WAIT_MS = 180_000;

/** Opens our bot in Telegram. That she pressed start there, only the service learns, so it is asked until it knows. */
export function useTelegramLinkSection() {
  const { t } = useI18nContext();
  const { show } = useSnackbar();
  const confirm = useConfirm();
  const asked = useTelegramLinkStatus();
  const { data: status, refetch } = asked;
  const { mutateAsync: generateLink } = useGenerateTelegramLink();
  const { mutateAsync: unlink } = useUnlinkTelegram();
  const { save: runConnect, isSaving: isConnecting } = useSave();
  const { save: runUnlink, isSaving: isUnlinking } = useSave();
  const linked = status?.linked ?? false;
  const username = status?.username;

  const [isBotOpened, setIsBotOpened] = useState(false);
  const waiting = isBotOpened && !linked;
  if (isBotOpened && linked) setIsBotOpened(false);

  useEffect(() => {
    if (!waiting) return;
    const ask = setInterval(() => void refetch(), ASK_EVERY_MS);
    const giveUp = setTimeout(() => setIsBotOpened(false), MAX_WAIT_MS);
    return () => {
      clearInterval(ask);
      clearTimeout(giveUp);
    };
  }, [waiting, refetch]);

  useEffect(() => onReturnToForeground(() => void refetch()), [refetch]);

  const openBot = async () => {
    const { deepLink } = await generateLink();
    if (!(await openAppLink(deepLink))) {
      const page = telegramDeepLinkToHttps(deepLink);
      if (!page) return show({ message: t('telegram.link.notInstalled'), type: 'error' });
      await openWebPage(page);
    }
    setIsBotOpened(true);
  };

  const handleUnlink = () =>
    confirm({
      icon: 'unlink-outline',
      title: t('telegram.link.unlinkTitle'),
      message: t('telegram.link.unlinkMessage'),
      actions: [
        {
          label: t('telegram.link.unlink'),
          variant: 'danger',
          onPress: () => runUnlink(() => unlink(), { success: t('telegram.link.unlinked') }),
        },
        { label: t('common.cancel'), variant: 'ghost' },
      ],
    });

  return {
    isLoading: asked.isLoading,
    hasFailed: couldNotLoad(asked),
    linked,
    title: !linked
      ? t('telegram.link.row')
      : username
        ? t('telegram.link.linkedAs', { username })
        : t('telegram.link.linked'),
    waiting,
    handleConnect: () => runConnect(openBot, { failure: t('telegram.link.error') }),
    isConnecting,
    handleUnlink,
    isUnlinking,
  };
}
