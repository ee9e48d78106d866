/*
 * Offers one row that leads to the personality test and looks different depending on what is
 * known. MbtiCard reads the result and picks a placeholder, nothing, the type or an invitation.
 * The type and the invitation both hand their content to MbtiRow, which owns the press and the
 * border.
 */
import { couldNotLoad, useMbtiResult } from '@ambrel/api-client';
import { useRouter } from 'expo-router';
import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';

import { useI18nContext } from '@/i18n';
import {
  blendColors,
  Card,
  ForwardChevron,
  Glyph,
  mbtiTypeInfo,
  Skeleton,
  SkeletonText,
  Text,
  useTheme,
  withOpacity,
} from '@/ui';

/** Her personality type, or the way to the test. */
export function MbtiCard() {
  const asked = useMbtiResult();
  const result = asked.data;
  // Loading and failure are dealt with before the result is looked at. It can be missing in both
  // cases, and its absence would otherwise be taken to mean that she has no type yet.
  if (asked.isLoading) return <Placeholder />;
  if (couldNotLoad(asked)) return null; // she may have found her type long ago
  return result ? <TypeCard type={result.type} /> : <InvitationCard />;
}

/**
 * The square has the size of the tile in TypeCard and the row is the same, so the content moves
 * little when the type arrives.
 */
function Placeholder() {
  return (
    <Card style={styles.row}>
      <Skeleton width={56} height={56} />
      <SkeletonText lines={2} style={styles.texts} />
    </Card>
  );
}

function InvitationCard() {
  const { t } = useI18nContext();
  const { colors } = useTheme().theme;
  return (
    <MbtiRow accessibilityLabel={t('mbti.discoverTitle')}>
      <Glyph name="sparkles" size={20} color={colors.primary} />
      <View style={styles.texts}>
        <Text style={styles.title}>{t('mbti.discoverTitle')}</Text>
        <Text variant="caption">{t('mbti.discoverSubtitle')}</Text>
      </View>
    </MbtiRow>
  );
}

function TypeCard({ type }: { type: string }) {
  const { t } = useI18nContext();
  const { colors, borderRadius } = useTheme().theme;
  // The tile appends 18 to this colour as its opacity in hex, 24 of 255 or about 9 percent. That
  // works only while primary is written as six hex digits; a name or an rgb() value would give an
  // invalid colour.
  const { primary, surfaceElevated } = colors;
  // A type without an entry has no title; the lower line then shows the type itself a second time.
  const title = mbtiTypeInfo(type)?.title;
  return (
    <MbtiRow
      accessibilityLabel={`${type} – ${title ?? ''}`}
      style={{ backgroundColor: blendColors({ base: surfaceElevated, overlay: primary, ratio: 0.03 }) }}>
      <View style={[styles.tile, { backgroundColor: `${primary}18`, borderRadius: borderRadius.md }]}>
        <Text color="primary" maxFontSizeMultiplier={1.2} style={styles.title}>
          {type}
        </Text>
      </View>
      <View style={styles.texts}>
        <Text variant="caption" color="primary" style={styles.title}>
          {t('mbti.cardLabel')}
        </Text>
        <Text style={styles.title}>{title ?? type}</Text>
      </View>
    </MbtiRow>
  );
}

interface MbtiRowProps {
  accessibilityLabel: string;
  /**
   * Applied after the row's own styles, so a value given here wins over the border or the layout.
   */
  style?: ViewStyle;
  children: ReactNode;
}

/**
 * The press goes to the same screen from either card, and that screen decides between the result
 * and the chat. The label is given by the caller, as the content differs.
 */
function MbtiRow({ accessibilityLabel, style, children }: MbtiRowProps) {
  const { colors } = useTheme().theme;
  const router = useRouter();
  return (
    <Card
      pressable
      onPress={() => router.push('/(app)/mbti-test')}
      accessibilityLabel={accessibilityLabel}
      style={[styles.row, { borderWidth: 1, borderColor: withOpacity(colors.primary, 0.19) }, style]}>
      {children}
      <ForwardChevron />
    </Card>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  tile: { width: 56, height: 56, alignItems: 'center', justifyContent: 'center' },
  texts: { flex: 1 },
  title: { fontWeight: '700' },
});
