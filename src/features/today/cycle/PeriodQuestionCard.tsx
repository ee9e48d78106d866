/*
 * Lays out a period question with an icon, an optional hint and two answers side by side. It knows
 * nothing of what the answers do: the caller brings their labels and handlers and says when one is
 * pending. AnswerButton gives both the same size and shape.
 */
import { StyleSheet, View } from 'react-native';

import {
  Button,
  Card,
  Icon,
  Row,
  Text,
  useTheme,
  type ButtonProps,
  type IconName,
  type ReaderFocus,
} from '@/ui';
import { periodTint } from './periodTint';

/**
 * Spread onto AnswerButton as it is, so the names must stay those of its props.
 */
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
  /** For the question. */
  focus?: ReaderFocus;
}

/** Asks about her period, to be answered with one press. */
export function PeriodQuestionCard({
  icon,
  question,
  hint,
  yes,
  no,
  isPending,
  focus,
}: PeriodQuestionCardProps) {
  const { colors, spacing } = useTheme().theme;
  // Both buttons are disabled by the same flag, so that a second answer can't be pressed while the
  // first is pending.
  return (
    <Card style={[{ gap: spacing.md }, periodTint(colors)]}>
      <Row gap="md" align="stretch">
        <Icon name={icon} size={24} color={colors.period} />
        <View style={styles.texts}>
          <Text {...focus} style={styles.strong}>
            {question}
          </Text>
          {hint && <Text variant="caption">{hint}</Text>}
        </View>
      </Row>
      <Row gap="sm" align="stretch">
        <AnswerButton variant="period" icon="checkmark-circle" {...yes} disabled={isPending} />
        <AnswerButton variant="quiet" icon="close-circle" {...no} disabled={isPending} />
      </Row>
    </Card>
  );
}

/**
 * The rest is spread last, so a size or style passed in would replace the one set here.
 */
const AnswerButton = ({ label, ...rest }: Answer & Omit<ButtonProps, 'title'>) => (
  <Button title={label} size="small" style={styles.answer} {...rest} />
);

const styles = StyleSheet.create({
  strong: { fontWeight: '600' },
  texts: { flex: 1 },
  answer: { flex: 1, minHeight: 44 },
});
