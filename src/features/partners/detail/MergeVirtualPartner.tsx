import { useMergeVirtualPartner, usePartners } from '@ambrel/api-client';
import { useState } from 'react';

import { useI18nContext } from '@/i18n';
import { Button, ListGroup, ListRow, Stack, useSave } from '@/ui';

/** Says that this linked partner is one whom she has kept as a private name. */
export function MergeVirtualPartner({ partnerId }: { partnerId: string }) {
  const { t } = useI18nContext();
  const { data } = usePartners();
  const { mutateAsync: merge } = useMergeVirtualPartner();
  const { save, isSaving } = useSave();
  const [isOpen, setIsOpen] = useState(false);
  const virtualPartners = data?.virtualPartners ?? [];
  if (virtualPartners.length === 0) return null;

  const handleMerge = async (virtualPartnerId: string) => {
    const isMerged = await save(() => merge({ virtualPartnerId, realPartnerId: partnerId }), {
      success: 'Partner merged',
      failure: 'Failed to merge partner',
    });
    if (isMerged) setIsOpen(false);
  };
  return (
    <Stack gap="md">
      <Button title={t('partner.linkVirtual')} variant="secondary" onPress={() => setIsOpen(!isOpen)} />
      {isOpen && (
        <ListGroup title={t('partner.selectVirtualToMerge')}>
          {virtualPartners.map(({ id, name }) => (
            <ListRow
              key={id}
              title={name}
              value={t('partner.mergeArrow')}
              trailing={null}
              disabled={isSaving}
              onPress={() => handleMerge(id)}
            />
          ))}
        </ListGroup>
      )}
    </Stack>
  );
}
