import { MedicationCategory, ScheduleType } from '@ambrel/domain';
import { ActivityIndicator, Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';

import { useI18nContext } from '@/i18n';
import { Button, Card, Glyph, Icon, Row, Skeleton, Text, useTheme, type ReaderFocus } from '@/ui';
import type { MedicationReminder } from './medicationDays';

const EMOJIS: Record<MedicationCategory, string> = {
  [MedicationCategory.CONTRACEPTION]: '💊',
  [MedicationCategory.SUPPLEMENT]: '💪',
  [MedicationCategory.MEDICATION]: '🩺',
};

/** How wide the emoji is, with the gap behind it. */
const EMOJI = 52;
/** How wide a long word of a name is, in letters of the usual size. */
const LONG_WORD = 95;

export interface ReminderCardProps {
  reminder: MedicationReminder & {
    /** What she has taken of it isn't known yet. */
    isLoading: boolean;
    /** It came after the others, or is still to come. */
    isLate: boolean;
    /** It could not be loaded. */
    onRetry?: () => void;
  };
  /** For its button. */
  focus: ReaderFocus;
  onTake: () => void;
  isTaking: boolean;
}

/** One medication that is due today. */
export function ReminderCard({ reminder, focus, onTake, isTaking }: ReminderCardProps) {
  const { t } = useI18nContext();
  const { colors, borderRadius, typography } = useTheme().theme;
  const { name, category, scheduleType, currentCount, targetCount, isTaken, isLoading, onRetry } = reminder;
  const isSeveralADay = scheduleType === ScheduleType.X_PER_DAY;
  const { width, fontScale } = useWindowDimensions();
  const isNarrow = width / fontScale < 310; // a long word of the name has no room beside one of the button

  return (
    <Card style={[reminderStyles.row, isNarrow && styles.wrapping]}>
      <Row
        gap={12}
        style={isNarrow ? styles.wholeLine : { flex: 1, minWidth: EMOJI + LONG_WORD * fontScale }}>
        <View
          aria-hidden
          style={[
            reminderStyles.badge,
            { backgroundColor: colors.primaryLight, borderRadius: borderRadius.full },
          ]}>
          <Text style={{ fontSize: typography.sizes.lg }}>{EMOJIS[category] ?? '💊'}</Text>
        </View>
        <View style={reminderStyles.texts}>
          <Text>{name}</Text>
          {isSeveralADay && !isLoading && (
            <Text variant="caption">
              {t('medications.counter', { current: currentCount, target: targetCount })}
            </Text>
          )}
        </View>
      </Row>
      {onRetry ? (
        <Button title={t('common.retry')} variant="outline" size="small" onPress={onRetry} />
      ) : isLoading ? (
        <Skeleton width={96} height={44} borderRadius={borderRadius.md} />
      ) : isTaken ? (
        <Icon name="checkmark-circle" size={24} color={colors.success} />
      ) : (
        <TakeButton
          focus={focus}
          name={name}
          isOneOfSeveral={isSeveralADay}
          isTaking={isTaking}
          onPress={onTake}
        />
      )}
    </Card>
  );
}

interface TakeButtonProps {
  focus: ReaderFocus;
  name: string;
  isOneOfSeveral: boolean;
  isTaking: boolean;
  onPress: () => void;
}

function TakeButton({ focus, name, isOneOfSeveral, isTaking, onPress }: TakeButtonProps) {
  const { t } = useI18nContext();
  const { colors, borderRadius } = useTheme().theme;
  const label = isOneOfSeveral ? (
    <Glyph name="add" size={20} color={colors.background} />
  ) : (
    <Text variant="caption" color="background" align="center" style={styles.label}>
      {t('medications.tapIfTaken')}
    </Text>
  );
  return (
    <Pressable
      {...focus}
      accessibilityRole="button"
      accessibilityLabel={t('a11y.markMedTaken', { name })}
      accessibilityState={{ disabled: isTaking }}
      onPress={onPress}
      style={({ pressed }) => [
        styles.button,
        { borderRadius: borderRadius.md, backgroundColor: colors.primary + (pressed ? 'CC' : '') },
        isTaking && styles.busy,
      ]}>
      {isTaking ? <ActivityIndicator size="small" color={colors.background} /> : label}
    </Pressable>
  );
}

/** What the loading rows share with the real ones. */
export const reminderStyles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 12 },
  badge: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center' },
  texts: { flex: 1 },
});

const styles = StyleSheet.create({
  wrapping: { flexWrap: 'wrap', justifyContent: 'flex-end' },
  wholeLine: { width: '100%' },
  button: {
    minWidth: 64,
    flexShrink: 1,
    minHeight: 44,
    paddingHorizontal: 12,
    alignItems: 'center',
    justifyContent: 'center',
  },
  busy: { opacity: 0.7 },
  label: { fontWeight: '600' },
});
