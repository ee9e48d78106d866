/*
 * Shows the baby as a card that opens an edit sheet when pressed, or a card that invites her to
 * add one. The hook supplies the texts, the handlers and the state of the sheet, and
 * BabyProfileCard hands them on. Both cards share one sheet, which stands beside them and
 * therefore stays mounted when adding a baby swaps one card for the other.
 */
import { StyleSheet } from 'react-native';

import { useI18nContext } from '@/i18n';
import { Card, Glyph, Skeleton, Stack, Text, useTheme } from '@/ui';
import { BabyProfileEditSheet } from './BabyProfileEditSheet';
import { useBabyProfileCard } from './useBabyProfileCard';

/** Her baby, and the sheet that edits its record. */
export function BabyProfileCard() {
  const { hasBaby, isLoading, showEditSheet, handleCloseEdit, ...baby } = useBabyProfileCard();
  if (isLoading) return <Placeholder />;
  // Undefined is a third answer beside true and false: it is not known whether there is a baby.
  // Treating it as false would invite her to add one that may already be there.
  if (hasBaby === undefined) return null;
  return (
    <>
      {hasBaby ? <BabyCard {...baby} /> : <AddBabyCard {...baby} />}
      <BabyProfileEditSheet visible={showEditSheet} onClose={handleCloseEdit} />
    </>
  );
}

/**
 * Picked from what the hook returns, so that a field renamed or retyped there shows up here as a
 * type error.
 */
type BabyCardProps = Pick<
  ReturnType<typeof useBabyProfileCard>,
  'name' | 'details' | 'genderEmoji' | 'handleOpenEdit'
>;

/**
 * The label names the action first and then joins the name and the details with commas, because it
 * is read in place of the texts inside. Each detail is also its own key, so no two of them may be
 * equal.
 */
function BabyCard({ name, details, genderEmoji, handleOpenEdit }: BabyCardProps) {
  const { t } = useI18nContext();
  return (
    <Card
      variant="accent"
      pressable
      accessibilityLabel={[t('baby.edit.editTitle'), name, ...details].join(', ')}
      onPress={handleOpenEdit}
      style={styles.row}>
      <Stack gap="xs" style={styles.texts}>
        <Text variant="heading" color="primary">
          {name}
        </Text>
        {details.map((detail) => (
          <Text key={detail} variant="caption">
            {detail}
          </Text>
        ))}
      </Stack>
      <Text style={styles.emoji}>{genderEmoji}</Text>
    </Card>
  );
}

/**
 * Takes the props of BabyCard but uses just the emoji and the handler, as there is no name or
 * detail yet.
 */
function AddBabyCard({ genderEmoji, handleOpenEdit }: BabyCardProps) {
  const { t } = useI18nContext();
  const { colors } = useTheme().theme;
  return (
    <Card
      variant="accent"
      pressable
      accessibilityLabel={t('baby.edit.createTitle')}
      onPress={handleOpenEdit}
      style={styles.row}>
      <Text style={styles.smallEmoji}>{genderEmoji}</Text>
      <Stack gap="xs" style={styles.texts}>
        <Text variant="subheading">{t('baby.edit.createTitle')}</Text>
        <Text variant="caption">{t('baby.edit.namePlaceholder')}</Text>
      </Stack>
      <Glyph name="add-circle-outline" size={22} color={colors.primary} />
    </Card>
  );
}

/**
 * The radius of 22 is half of 44, which makes a circle where the emoji will be.
 */
function Placeholder() {
  return (
    <Card variant="accent" style={[styles.row, styles.placeholder]}>
      <Stack gap="sm" style={styles.texts}>
        <Skeleton height={24} width={130} />
        <Skeleton height={14} width={90} />
      </Stack>
      <Skeleton height={44} width={44} borderRadius={22} />
    </Card>
  );
}

const styles = StyleSheet.create({
  placeholder: { minHeight: 108 }, // that of a card with age and measures
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1 },
  emoji: { fontSize: 40, lineHeight: 48 },
  smallEmoji: { fontSize: 28, lineHeight: 36 },
});
