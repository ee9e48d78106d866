import { useRouter } from 'expo-router';
import { Pressable, ScrollView, StyleSheet } from 'react-native';

import { useI18nContext } from '@/i18n';
import { Button, Card, Chip, ErrorRetry, Skeleton, Text, useTheme } from '@/ui';
import { PartnerDropdown } from './PartnerDropdown';
import type { PartnerOption, usePartnerSelector } from './usePartnerSelector';

const MAX_CHIPS = 4;

/** Chooses whose calendar is shown. Renders nothing for a woman who follows nobody. */
export function PartnerSelector(selector: ReturnType<typeof usePartnerSelector>) {
  const { options, selected, selectOption, isMale, shouldShow, showMaleEmptyState } = selector;
  if (selector.isLoading) return <Skeleton width={160} height={44} borderRadius={22} />;
  if (selector.hasFailed && isMale)
    return (
      <Card>
        <ErrorRetry compact onRetry={selector.refetch} />
      </Card>
    );
  if (showMaleEmptyState) return <MaleEmptyState />;
  if (!shouldShow) return null;

  const hasManyPlaces = options.length + (isMale ? 1 : 0) > MAX_CHIPS;
  const Face = hasManyPlaces ? PartnerDropdown : PartnerChips;
  return <Face options={options} selectedId={selected?.id} canAdd={isMale} onSelect={selectOption} />;
}

export interface SelectorFaceProps {
  options: PartnerOption[];
  selectedId: string | undefined;
  /** A man finds the way to his partners here. */
  canAdd: boolean;
  onSelect: (id: string) => void;
}

function PartnerChips({ options, selectedId, canAdd, onSelect }: SelectorFaceProps) {
  const { spacing } = useTheme().theme;
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.chipRow}
      contentContainerStyle={[styles.chips, { gap: spacing.sm }]}>
      {options.map(({ id, label }) => (
        <Chip
          key={id}
          label={label}
          filled
          selected={id === selectedId}
          onPress={() => onSelect(id)}
          style={styles.chip}
        />
      ))}
      {canAdd && <AddPartner />}
    </ScrollView>
  );
}

function AddPartner() {
  const { t } = useI18nContext();
  const { colors, borderRadius } = useTheme().theme;
  const router = useRouter();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={t('calendar.addPartner')}
      onPress={() => router.push('/(app)/partner-management')}
      style={[
        styles.add,
        { borderColor: colors.border, backgroundColor: colors.surface, borderRadius: borderRadius.full },
      ]}>
      <Text variant="label" color="textSecondary">
        +
      </Text>
    </Pressable>
  );
}

function MaleEmptyState() {
  const { t } = useI18nContext();
  const { spacing } = useTheme().theme;
  const router = useRouter();
  return (
    <Card style={{ gap: spacing.md }}>
      <Text color="textSecondary" align="center">
        {t('calendar.invitePartner')}
      </Text>
      <Button
        title={t('calendar.invitePartnerButton')}
        onPress={() => router.push('/(app)/partner-management')}
      />
    </Card>
  );
}

const styles = StyleSheet.create({
  chipRow: { flexGrow: 0 },
  chips: { alignItems: 'center' },
  chip: { minHeight: 40 },
  add: {
    minWidth: 56,
    minHeight: 44,
    borderWidth: 1,
    borderStyle: 'dashed',
    alignItems: 'center',
    justifyContent: 'center',
  },
});
