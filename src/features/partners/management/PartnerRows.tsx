/*
 * Lists her partners, linked ones first and virtual ones after them, and lets her act on each. A
 * linked partner can be opened, confirmed or given a nickname; a virtual one can only be deleted.
 * The rows keep their own requests and progress, while the nickname sheet is shared by the list
 * and opened through the named state. A placeholder of the same group stands in while the partners
 * load.
 */
import {
  useConfirmPartner,
  useDeleteVirtualPartner,
  type Partnership,
  type VirtualPartner,
} from '@ambrel/api-client';
import { useRouter } from 'expo-router';
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { useI18nContext } from '@/i18n';
import { IconButton, ListGroup, Row, Skeleton, Stack, Text, useConfirm, useSave, useTheme } from '@/ui';
import { NicknameModal } from '../list/NicknameModal';
import { PartnerListItem } from '../list/PartnerListItem';
import { useLinkQuestion } from '../useLinkQuestion';

interface PartnerRowsProps {
  partners: Partnership[];
  virtualPartners: VirtualPartner[];
}

export function PartnerRows({ partners, virtualPartners }: PartnerRowsProps) {
  const { t } = useI18nContext();
  const { spacing } = useTheme().theme;
  // The partner whose nickname is being edited; null means that the sheet is closed.
  const [named, setNamed] = useState<Partnership | null>(null);
  // Counts both kinds. With 2 linked and 1 virtual partner the detail gets 3; with none it is left
  // out and the empty text shows instead.
  const count = partners.length + virtualPartners.length;
  return (
    <>
      <ListGroup
        title={t('me.partners.yourPartners')}
        detail={count > 0 ? t('me.partners.linked', { count }) : undefined}>
        {partners.map((partner) => (
          <LinkedPartnerRow key={partner.id} partner={partner} onEditNickname={() => setNamed(partner)} />
        ))}
        {virtualPartners.map((partner) => (
          <VirtualPartnerRow key={partner.id} partner={partner} />
        ))}
        {count === 0 && (
          <Text color="textSecondary" align="center" style={{ padding: spacing.lg }}>
            {t('me.partners.noPartners')}
          </Text>
        )}
      </ListGroup>
      <NicknameModal
        visible={named !== null}
        partnershipId={named?.id ?? ''}
        currentNickname={named?.nickname ?? null}
        onClose={() => setNamed(null)}
      />
    </>
  );
}

interface LinkedPartnerRowProps {
  partner: Partnership;
  onEditNickname: () => void;
}

/**
 * Each row has its own save state, so confirming one partner shows progress on his line alone.
 */
function LinkedPartnerRow({ partner, onEditNickname }: LinkedPartnerRowProps) {
  const { t } = useI18nContext();
  const router = useRouter();
  const { mutateAsync: confirmPartner } = useConfirmPartner();
  const ask = useLinkQuestion();
  const { save, isSaving } = useSave();
  const { id } = partner;

  // Confirming makes the link, so she gets the same question as for an invite code. The button
  // itself appears only where the partner's canConfirm is set.
  const handleConfirm = async () => {
    if (!(await ask())) return;
    await save(() => confirmPartner(id), {
      success: t('me.partners.confirmSuccess'),
      failure: t('me.partners.confirmError'),
    });
  };
  return (
    <PartnerListItem
      partner={partner}
      onPress={() => router.push({ pathname: '/(app)/partner-detail', params: { id } })}
      onEditNickname={onEditNickname}
      onConfirm={handleConfirm}
      isConfirming={isSaving}
    />
  );
}

/**
 * Gets neither onPress nor onEditNickname, so the line can't be pressed and the bin is its only
 * control.
 */
function VirtualPartnerRow({ partner }: { partner: VirtualPartner }) {
  const { t } = useI18nContext();
  const { colors } = useTheme().theme;
  const confirm = useConfirm();
  const { mutateAsync: deletePartner } = useDeleteVirtualPartner();
  const { save, isSaving } = useSave();

  // Called from the confirmation only. The bin is disabled while the request runs, so the same
  // partner can't be deleted twice.
  const deleteNow = () =>
    save(() => deletePartner(partner.id), {
      success: t('me.partners.deleteVirtualSuccess'),
    });
  const handleDelete = () =>
    confirm({
      title: t('me.partners.deleteVirtualTitle'),
      message: t('me.partners.deleteVirtualMessage'),
      icon: 'trash-outline',
      actions: [
        { label: t('common.delete'), variant: 'danger', onPress: deleteNow },
        { label: t('common.cancel') },
      ],
    });
  return (
    <PartnerListItem
      partner={partner}
      action={
        <IconButton
          icon="trash-outline"
          size={18}
          color={colors.error}
          accessibilityLabel={t('me.partners.deleteVirtual')}
          disabled={isSaving}
          onPress={handleDelete}
        />
      }
    />
  );
}

/**
 * Has the same title as the real list, so the heading stays in place when the rows arrive.
 */
export function PartnerRowsPlaceholder() {
  const { t } = useI18nContext();
  return (
    <ListGroup title={t('me.partners.yourPartners')}>
      <RowPlaceholder />
      <RowPlaceholder />
    </ListGroup>
  );
}

/**
 * The circle copies the avatar of a real line: 36 wide, with a radius of 18, which is half of
 * that. The two bars stand for the name and a detail.
 */
function RowPlaceholder() {
  const { spacing } = useTheme().theme;
  return (
    <Row gap="md" style={[styles.placeholder, { paddingHorizontal: spacing.lg }]}>
      <Skeleton width={36} height={36} borderRadius={18} />
      <Stack gap="sm">
        <Skeleton width={120} height={16} />
        <Skeleton width={72} height={12} />
      </Stack>
    </Row>
  );
}

const styles = StyleSheet.create({
  placeholder: { height: 72 },
});
