import type { ToolAction } from '@ambrel/api-client';
import { StyleSheet } from 'react-native';

import { useI18nContext } from '@/i18n';
import { useToday } from '@/shell';
import { Card, Icon, Row, Text, useTheme } from '@/ui';
import { formatResult, TOOL_LABELS } from './toolResult';

/** Something that the assistant has written down for her. */
export function ToolActionCard({ action: { toolName, result } }: { action: ToolAction }) {
  const { t } = useI18nContext();
  const today = useToday();
  const { colors, spacing, borderRadius } = useTheme().theme;
  const label = TOOL_LABELS[toolName];
  const text = formatResult(result, today);
  return (
    <Card
      variant="accent"
      accentColor={colors.success}
      style={{ padding: spacing.sm, marginBottom: spacing.xs, borderRadius: borderRadius.sm }}>
      <Row gap="xs">
        <Icon name="checkmark" size={14} color={colors.success} />
        <Text variant="caption" color="text" style={styles.label}>
          {label ? t(label) : toolName}
        </Text>
      </Row>
      {text !== '' && (
        <Text variant="caption" numberOfLines={2} style={styles.result}>
          {text}
        </Text>
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  label: { flexShrink: 1, fontWeight: '600' },
  result: { marginTop: 2, marginStart: 18 },
});
