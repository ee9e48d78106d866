import type { Contraction } from '@ambrel/api-client';
import { dateInWords } from '@ambrel/domain';
import { memo } from 'react';
import { StyleSheet } from 'react-native';

import { useI18nContext } from '@/i18n';
import { Card, Divider, Row, Text, useTheme } from '@/ui';
import { formatDuration, formatInterval } from './durations';

/** What has ended, the latest first. Not rendered again by a poll that brings nothing new. */
export const ContractionHistory = memo(function ContractionHistory({
  contractions,
}: {
  contractions: Contraction[];
}) {
  const { t } = useI18nContext();
  const { spacing } = useTheme().theme;
  const finished = contractions
    .filter(({ endedAt }) => !!endedAt)
    .sort((a, b) => Date.parse(b.startedAt) - Date.parse(a.startedAt));
  if (finished.length === 0) return null;

  const titles = [
    'contractionTimer.duration',
    'contractionTimer.interval',
    'contractionTimer.startTime',
  ] as const;
  return (
    <Card style={{ paddingVertical: spacing.sm }}>
      <Row style={styles.row}>
        {titles.map((title) => (
          <Text key={title} variant="caption" align="center" style={styles.cell}>
            {t(title)}
          </Text>
        ))}
      </Row>
      {finished.map((contraction, i) => (
        <ContractionRow key={contraction.id} contraction={contraction} previous={finished[i + 1]} />
      ))}
    </Card>
  );
});

interface ContractionRowProps {
  contraction: Contraction;
  /** The one before it in time. */
  previous: Contraction | undefined;
}

function ContractionRow({ contraction, previous }: ContractionRowProps) {
  const { locale } = useI18nContext();
  const { startedAt, durationSeconds } = contraction;
  const start = new Date(startedAt);
  const interval = previous ? Math.floor((start.getTime() - Date.parse(previous.startedAt)) / 1000) : 0;
  return (
    <>
      <Divider />
      <Row accessible style={styles.row}>
        <Text align="center" style={styles.cell}>
          {durationSeconds == null ? '--' : formatDuration(durationSeconds)}
        </Text>
        <Text align="center" style={styles.cell}>
          {formatInterval(interval)}
        </Text>
        <Text variant="caption" align="center" style={styles.cell}>
          {dateInWords(start, locale, { hour: '2-digit', minute: '2-digit' })}
        </Text>
      </Row>
    </>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 40 },
  cell: { flex: 1, fontVariant: ['tabular-nums'] },
});
