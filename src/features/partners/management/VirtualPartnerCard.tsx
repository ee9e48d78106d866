/*
 * Offers a form with a single field that creates a virtual partner from a name, trimmed just
 * before it is sent.
 */
import { useCreateVirtualPartner } from '@ambrel/api-client';

import { useI18nContext } from '@/i18n';
import { OneFieldForm } from './OneFieldForm';
import { TitledCard } from './TitledCard';

/** A partner without an account, whom only she knows of. */
export function VirtualPartnerCard() {
  const { t } = useI18nContext();
  // `mutateAsync` returns a promise that rejects when the request fails. `send` hands it on to the
  // form, which has a message for either outcome.
  const { mutateAsync: create } = useCreateVirtualPartner();
  return (
    <TitledCard title={t('me.partners.createVirtualPartner')} text={t('me.partners.createVirtualDesc')}>
      <OneFieldForm
        placeholder={t('me.partners.virtualName')}
        maxLength={100}
        autoCapitalize="words"
        action={t('me.partners.create')}
        variant="secondary"
        send={(name) => create(name.trim())}
        messages={{ success: t('common.success'), failure: 'Failed to create partner' }}
      />
    </TitledCard>
  );
}
