/*
 * Lists the methods it is given, in the order they come, each with its dates and a way to its
 * details. Sorting out which ones belong here is left to the caller, and an empty list gets a line
 * of text.
 */
import type { ContraceptionMethod } from '@ambrel/api-client';
import { formatDisplayDate } from '@ambrel/domain';

import { useEnumTranslation, useI18nContext } from '@/i18n';
import { Card, ListGroup, ListRow, Stack, Text } from '@/ui';

interface MethodHistoryProps {
  history: ContraceptionMethod[];
  onOpenDetail: (id: string) => void;
}

/** The methods that she used before. */
export function MethodHistory({ history, onOpenDetail }: MethodHistoryProps) {
  const { t, locale } = useI18nContext();
  const { te } = useEnumTranslation();
  // A null end date is dropped before formatting, so no dash is left hanging: with both days the
  // line reads "start – end", with only the first it is just the start.
  const daysOf = ({ startDate, endDate }: ContraceptionMethod) =>
    [startDate, endDate]
      .filter((day) => day !== null)
      .map((day) => formatDisplayDate({ dateStr: day, locale }))
      .join(' – ');
  return (
    <Stack gap="md">
      <Text variant="subheading" accessibilityRole="header">
        {t('contraception.manage.historyTitle')}
      </Text>
      {history.length === 0 && (
        <Card>
          <Text color="textSecondary">{t('contraception.manage.noHistory')}</Text>
        </Card>
      )}
      <ListGroup>
        {history.map((method) => {
          // The name comes from the type, so two spells of the same method share a title, and the
          // dates below tell them apart. The key is the id for the same reason.
          const name = te(`contraception.${method.type}`);
          return (
            <ListRow
              key={method.id}
              title={name}
              subtitle={daysOf(method)}
              accessibilityLabel={name}
              onPress={() => onOpenDetail(method.id)}
            />
          );
        })}
      </ListGroup>
    </Stack>
  );
}
