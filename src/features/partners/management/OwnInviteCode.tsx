/*
 * Loads her own invite code, shows it, and lets her replace it with a new one. Renewing goes
 * through a confirmation first, and the button stays disabled until there is a code to replace.
 */
import { couldNotLoad, useInviteCode, useRegenerateInviteCode } from '@ambrel/api-client';

import { useI18nContext } from '@/i18n';
import { Button, ErrorRetry, Skeleton, Stack, Text, useConfirm, useSave } from '@/ui';
import { InviteCodeRow } from './InviteCodeRow';

/** Whoever types her code, or opens its link, is linked with her. */
export function OwnInviteCode() {
  const { t } = useI18nContext();
  const asked = useInviteCode();
  const code = asked.data?.code;
  const confirm = useConfirm();
  const { mutateAsync: regenerate } = useRegenerateInviteCode();
  const { save, isSaving } = useSave();

  // Runs only from the confirmation's action, never straight from the button.
  const renew = () => save(regenerate, { success: t('me.partners.regenerateSuccess') });
  const handleRegenerate = () =>
    confirm({
      title: t('me.partners.regenerateTitle'),
      message: t('me.partners.regenerateMessage'),
      icon: 'refresh-outline',
      actions: [
        { label: t('me.partners.regenerateCode'), variant: 'danger', onPress: renew },
        { label: t('common.cancel') },
      ],
    });
  // A failed load replaces the whole block, renew button included, with a retry.
  if (couldNotLoad(asked)) return <ErrorRetry compact onRetry={() => void asked.refetch()} />;
  // The placeholder is 52 high like the least height of the code row, so little moves when the
  // code arrives.
  return (
    <Stack gap="xs">
      <Text variant="caption">{t('me.partners.yourInviteCode')}</Text>
      {code ? <InviteCodeRow code={code} /> : <Skeleton height={52} />}
      <Button
        title={t('me.partners.regenerateCode')}
        variant="ghost"
        disabled={!code}
        loading={isSaving}
        onPress={handleRegenerate}
      />
    </Stack>
  );
}
