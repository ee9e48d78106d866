/*
 * Draws one partner as a list line, for linked and virtual partners alike. useFacts boils both
 * kinds down to a title, detail lines and a face, so the layout hardly needs to know which it has.
 * The kinds are told apart by the name property, which is looked for on virtual partners only. The
 * callbacks decide what is offered: without onPress the line can't be pressed and has no chevron.
 */
import { partnerAddressOf, partnerNameOf, type Partnership, type VirtualPartner } from '@ambrel/api-client';
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { useI18nContext } from '@/i18n';
import { Button, ForwardChevron, IconButton, Row, Text, UserAvatar, useTheme } from '@/ui';
import { formatPartnerStatus } from '../partnerStatus';

interface PartnerListItemProps {
  partner: Partnership | VirtualPartner;
  onPress?: () => void;
  /**
   * Ignored for a virtual partner, who gets no pencil.
   */
  onEditNickname?: () => void;
  /** Offered for a partner who has asked for the link. */
  onConfirm?: () => void;
  isConfirming?: boolean;
  /** Stands at the end. */
  action?: ReactNode;
}

/** The line of a partner: a face, the names, and what can be done. */
export function PartnerListItem({
  partner,
  onPress,
  onEditNickname,
  onConfirm,
  isConfirming,
  action,
}: PartnerListItemProps) {
  const { t } = useI18nContext();
  const { colors, spacing } = useTheme().theme;
  const { title, details, face } = useFacts(partner);
  // Holds the handler itself when the link can be confirmed, and something falsy otherwise, so it
  // serves both as the condition and as the onPress below.
  const confirmation = 'canConfirm' in partner && partner.canConfirm && onConfirm;
  // The pressable comes first and so lies beneath the rest. It reads out title and details as one
  // label, which is why the texts are hidden from screen readers whenever it is there. The 10
  // added to the colour is a hex alpha, 16 of 255 or about 6 percent, and needs a colour of six
  // hex digits.
  const row = (
    <Row gap="sm" style={[styles.row, { paddingHorizontal: spacing.lg, paddingVertical: spacing.sm }]}>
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
      <Row aria-hidden={!!onPress} gap="md" style={styles.person}>
        <UserAvatar {...face} size={36} />
        <View style={styles.texts}>
          <Text style={styles.name}>{title}</Text>
          {details.map((detail) => (
            <Text key={detail} variant="caption" numberOfLines={1}>
              {detail}
            </Text>
          ))}
        </View>
      </Row>
      {!('name' in partner) && onEditNickname && <EditNickname partner={partner} onPress={onEditNickname} />}
      {onPress && (
        <View style={styles.untouchable}>
          <ForwardChevron />
        </View>
      )}
      {action}
    </Row>
  );
  if (!confirmation) return row;
  return (
    <View>
      {row}
      <Button
        size="small"
        title={t('me.partners.confirm')}
        loading={isConfirming}
        onPress={confirmation}
        style={{ marginHorizontal: spacing.lg, marginBottom: spacing.md }}
      />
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
  // With both a nickname and a display name the second line is the display name; if either is
  // missing it is what partnerAddressOf gives.
  const otherName = (nickname && partnerDisplayName) || partnerAddressOf(partner);
  // A second name equal to the title becomes false and is filtered out below, so the same words
  // don't stand twice. The details also serve as React keys, which have to differ.
  const details = [otherName !== title && otherName, formatPartnerStatus(status, t)];
  // The face goes by the partner's own name, or else the email, and never by the nickname.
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

function EditNickname({ partner, onPress }: { partner: Partnership; onPress: () => void }) {
  const { t } = useI18nContext();
  const { colors } = useTheme().theme;
  return (
    <IconButton
      icon="pencil-outline"
      size={18}
      color={colors.textSecondary}
      accessibilityLabel={t(partner.nickname ? 'me.partners.editNickname' : 'me.partners.setNickname')}
      onPress={onPress}
    />
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 56 },
  // the whole row is pressed, by a target that lies below its texts: they let presses through to it, its buttons don't
  person: { flex: 1, pointerEvents: 'none' },
  untouchable: { pointerEvents: 'none' },
  texts: { flex: 1 },
  name: { fontWeight: '500' },
});
