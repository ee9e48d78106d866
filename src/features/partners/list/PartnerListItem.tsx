import { partnerAddressOf, partnerNameOf, type Partnership, type VirtualPartner } from '@ambrel/api-client';
import { PartnerStatus } from '@ambrel/domain';
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { useI18nContext } from '@/i18n';
import { Button, ForwardChevron, IconButton, Text, UserAvatar, useTheme } from '@/ui';

interface PartnerListItemProps {
  partner: Partnership | VirtualPartner;
  onPress?: () => void;
  onEditNickname?: () => void;
  /** Offered for a partner who has asked for the link. */
  onConfirm?: () => void;
  isConfirming?: boolean;
  /** Stands at the end. */
  action?: ReactNode;
}

/** The line of a partner: a face, the names, and what can be done. */
export function PartnerListItem({ partner, onPress, action, ...offers }: PartnerListItemProps) {
  const { colors, spacing } = useTheme().theme;
  const { title, details, face } = useFacts(partner);
  return (
    <View
      style={[styles.row, { gap: spacing.sm, paddingHorizontal: spacing.lg, paddingVertical: spacing.sm }]}>
      {onPress && (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={[title, ...details].join(', ')}
          onPress={onPress}
          style={({ pressed }) => [
            StyleSheet.absoluteFill,
            pressed && { backgroundColor: `${colors.primary}10` },
          ]}
        />
      )}
      <View aria-hidden={!!onPress} style={[styles.person, { gap: spacing.md }]}>
        <UserAvatar {...face} size={36} />
        <View style={styles.texts}>
          <Text style={styles.name}>{title}</Text>
          {details.map((detail) => (
            <Text key={detail} variant="caption">
              {detail}
            </Text>
          ))}
        </View>
      </View>
      {!('name' in partner) && <Offers partner={partner} {...offers} />}
      {onPress && (
        <View style={styles.untouchable}>
          <ForwardChevron />
        </View>
      )}
      {action}
    </View>
  );
}

function useFacts(partner: Partnership | VirtualPartner) {
  const { t } = useI18nContext();
  if ('name' in partner) {
    const { name } = partner;
    return { title: name, details: [t('common.virtual')], face: { name } };
  }

  const { nickname, partnerDisplayName, status } = partner;
  const title = partnerNameOf(partner) ?? t('partners.unnamed');
  const otherName = (nickname && partnerDisplayName) || partnerAddressOf(partner);
  const details = [
    otherName !== title && otherName,
    status === PartnerStatus.PENDING ? t('me.partners.pending') : status,
  ];
  return {
    title,
    details: details.filter((detail) => typeof detail === 'string'),
    face: {
      avatarUrl: partner.partnerAvatarUrl,
      gravatarUrl: partner.partnerGravatarUrl,
      name: partnerDisplayName || partner.partnerEmail,
    },
  };
}

type OffersProps = Omit<PartnerListItemProps, 'partner'> & { partner: Partnership };

function Offers({ partner, onConfirm, isConfirming, onEditNickname }: OffersProps) {
  const { t } = useI18nContext();
  const { colors } = useTheme().theme;
  return (
    <>
      {partner.canConfirm && onConfirm && (
        <Button size="small" title={t('me.partners.confirm')} loading={isConfirming} onPress={onConfirm} />
      )}
      {onEditNickname && (
        <IconButton
          icon="pencil-outline"
          size={18}
          color={colors.textSecondary}
          accessibilityLabel={t(partner.nickname ? 'me.partners.editNickname' : 'me.partners.setNickname')}
          onPress={onEditNickname}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 56, flexDirection: 'row', alignItems: 'center' },
  // what can be seen lies over the press target of the whole row, and lets presses through
  person: { flex: 1, flexDirection: 'row', alignItems: 'center', pointerEvents: 'none' },
  untouchable: { pointerEvents: 'none' },
  texts: { flex: 1 },
  name: { fontWeight: '500' },
});
