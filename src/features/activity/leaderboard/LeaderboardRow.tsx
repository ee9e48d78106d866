/*
 * Draws one line of the leaderboard, and a placeholder of the same build for the time of loading.
 * Both stand in RowBox, which owns the border, padding and colours, so a change there reaches
 * both. The first three ranks get a medal in place of their number, and her own entry is set off
 * by the primary colour.
 */
import type { LeaderboardEntry } from '@ambrel/api-client';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { useI18nContext } from '@/i18n';
import { blendColors, Glyph, Row, Skeleton, Stack, Text, useTheme } from '@/ui';

/** Of the first three ranks. */
const MEDAL_COLORS: Partial<Record<number, string>> = { 1: '#FFD700', 2: '#C0C0C0', 3: '#CD7F32' };

/**
 * Shared by the avatar and its placeholder; half of it as the radius makes both round.
 */
const AVATAR_SIZE = 36;

export function LeaderboardRow({ entry }: { entry: LeaderboardEntry }) {
  const { t } = useI18nContext();
  const { colors } = useTheme().theme;
  const { rank, displayName, level, xp, isCurrentUser } = entry;
  // Undefined from rank 4 on, and the number is shown instead.
  const medal = MEDAL_COLORS[rank];
  // A player without a displayName gets a general name, and the points are grouped by the rules of
  // the device's locale.
  return (
    <RowBox isHighlighted={isCurrentUser}>
      <View style={styles.rank}>
        {medal ? <Medal color={medal} rank={rank} /> : <Text style={styles.name}>{rank}</Text>}
      </View>
      <View style={[styles.avatar, { backgroundColor: colors.border }]}>
        <Glyph name="person" size={18} color={colors.textSecondary} />
      </View>
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.name}>
          {displayName ?? t('leaderboard.player')}
        </Text>
        <Text variant="caption">{t('leaderboard.level', { level: String(level) })}</Text>
      </View>
      <Text color="primary" style={styles.xp}>
        {t('leaderboard.xp', { xp: xp.toLocaleString() })}
      </Text>
    </RowBox>
  );
}

/** Gold and silver alone would be lost on a light ground: there a medal has an edge in its own, deeper colour. */
function Medal({ color, rank }: { color: string; rank: number }) {
  const { colorScheme } = useTheme();
  const edge = blendColors({ base: color, overlay: '#000000', ratio: 0.45 });
  // The outline lies exactly over the filled medal, being placed absolutely at the top. The label
  // speaks the rank, which is otherwise told by colour alone.
  return (
    <View accessible accessibilityLabel={String(rank)}>
      <Glyph name="medal" size={24} color={color} />
      {colorScheme === 'light' && <Glyph name="medal-outline" size={24} color={edge} style={styles.edge} />}
    </View>
  );
}

/**
 * The circle of 24 takes the place of a medal, which has the same size.
 */
export function RowPlaceholder() {
  return (
    <RowBox>
      <View style={styles.rank}>
        <Skeleton width={24} height={24} borderRadius={12} />
      </View>
      <Skeleton width={AVATAR_SIZE} height={AVATAR_SIZE} borderRadius={AVATAR_SIZE / 2} />
      <Stack gap={6} style={styles.texts}>
        <Skeleton width="60%" height={18} />
        <Skeleton width="30%" height={14} />
      </Stack>
      <Skeleton width={60} height={18} />
    </RowBox>
  );
}

/**
 * The suffix "10" is a hexadecimal alpha, 16 of 255 or about 6%, so colors.primary has to be
 * written as #RRGGBB for it to work. Both cases set a border colour and the width is fixed, so a
 * highlighted row is no larger than the others.
 */
function RowBox({ isHighlighted = false, children }: { isHighlighted?: boolean; children: ReactNode }) {
  const { colors, spacing, borderRadius } = useTheme().theme;
  return (
    <Row
      gap="md"
      style={[
        styles.row,
        { padding: spacing.md, borderRadius: borderRadius.md },
        isHighlighted
          ? { backgroundColor: `${colors.primary}10`, borderColor: colors.primary }
          : { backgroundColor: colors.surface, borderColor: colors.border },
      ]}>
      {children}
    </Row>
  );
}

/**
 * The rank's column has a fixed width, so that names start at the same place beside a medal and
 * beside a number.
 */
const styles = StyleSheet.create({
  row: { borderWidth: 1 },
  rank: { width: 32, alignItems: 'center' },
  edge: { position: 'absolute', top: 0 },
  avatar: {
    width: AVATAR_SIZE,
    height: AVATAR_SIZE,
    borderRadius: AVATAR_SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  texts: { flex: 1 },
  name: { fontWeight: '600' },
  xp: { fontWeight: '700' },
});
