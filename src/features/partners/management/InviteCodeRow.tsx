/*
 * Shows an invite code as selectable text, with a button to copy it and one to share it. Both
 * actions and the copied flag come from useInviteCodeRow; this component only turns the flag into
 * a green check mark in place of the copy icon.
 */
import { StyleSheet } from 'react-native';

import { useI18nContext } from '@/i18n';
import { IconButton, Row, Text, useTheme } from '@/ui';
import { useInviteCodeRow } from './useInviteCodeRow';

export function InviteCodeRow({ code }: { code: string }) {
  const { t } = useI18nContext();
  const { colors, spacing, typography, borderRadius } = useTheme().theme;
  const { copied, handleCopy, handleShare } = useInviteCodeRow(code);
  // The 15 added to the colour is a hex alpha, 21 of 255 or about 8 percent, so primary has to be
  // a colour of six hex digits.
  return (
    <Row
      style={[
        styles.row,
        {
          paddingStart: spacing.md,
          backgroundColor: `${colors.primary}15`,
          borderRadius: borderRadius.md,
        },
      ]}>
      <Text
        selectable
        style={[styles.code, { fontFamily: typography.fontFamilyBold, fontSize: typography.sizes.lg }]}>
        {code}
      </Text>
      <IconButton
        icon={copied ? 'checkmark-circle' : 'copy-outline'}
        color={copied ? colors.success : colors.textSecondary}
        accessibilityLabel={t('loginCode.copy')}
        onPress={handleCopy}
      />
      <IconButton
        icon="share-outline"
        color={colors.primary}
        accessibilityLabel={t('mbti.shareToStory')}
        onPress={handleShare}
      />
    </Row>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 52 },
  code: { flex: 1, fontWeight: '700', letterSpacing: 2 },
});
