import Ionicons from '@expo/vector-icons/Ionicons';
import { Pressable, StyleSheet, View } from 'react-native';

import { Card, Text, useTheme, type IconName, type ThemeColors } from '@/ui';
import { periodTint } from './periodTint';

interface Answer {
  label: string;
  onPress: () => void;
}

interface PeriodQuestionCardProps {
  icon: IconName;
  question: string;
  hint?: string;
  yes: Answer;
  no: Answer;
  /** An answer is on its way to the service. */
  isPending: boolean;
}

/** Asks about her period, to be answered with one press. */
export function PeriodQuestionCard({ icon, question, hint, yes, no, isPending }: PeriodQuestionCardProps) {
  const { colors, spacing } = useTheme().theme;
  return (
    <Card style={[{ gap: spacing.md }, periodTint(colors)]}>
      <View style={[styles.row, { gap: spacing.md }]}>
        <Ionicons name={icon} size={24} color={colors.period} />
        <View style={styles.texts}>
          <Text style={styles.strong}>{question}</Text>
          {hint && <Text variant="caption">{hint}</Text>}
        </View>
      </View>
      <View style={[styles.row, { gap: spacing.sm }]}>
        <AnswerButton look="yes" {...yes} disabled={isPending} />
        <AnswerButton look="no" {...no} disabled={isPending} />
      </View>
    </Card>
  );
}

const looks = {
  yes: ({ period, text }: ThemeColors) => ({
    icon: 'checkmark-circle' as IconName,
    iconColor: period,
    color: text,
    box: { backgroundColor: `${period}18`, borderColor: `${period}40` },
  }),
  no: ({ surface, border, textSecondary }: ThemeColors) => ({
    icon: 'close-circle' as IconName,
    iconColor: textSecondary,
    color: textSecondary,
    box: { backgroundColor: surface, borderColor: border },
  }),
};

interface AnswerButtonProps extends Answer {
  look: keyof typeof looks;
  disabled: boolean;
}

function AnswerButton({ look, label, disabled, onPress }: AnswerButtonProps) {
  const { colors, borderRadius } = useTheme().theme;
  const { icon, iconColor, color, box } = looks[look](colors);
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label}
      aria-disabled={disabled}
      disabled={disabled}
      onPress={onPress}
      style={[styles.answer, { borderRadius: borderRadius.md }, box, disabled && styles.disabled]}>
      <Ionicons name={icon} size={18} color={iconColor} />
      <Text style={[styles.strong, styles.label, { color }]}>{label}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  strong: { fontWeight: '600' },
  row: { flexDirection: 'row' },
  texts: { flex: 1 },
  answer: {
    flex: 1,
    minHeight: 44,
    paddingHorizontal: 8,
    paddingVertical: 6,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    borderWidth: 1,
  },
  label: { flexShrink: 1 },
  disabled: { opacity: 0.6 },
});
