import type { Contraction } from '@ambrel/api-client';
import { dateInWords } from '@ambrel/domain';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { useI18nContext } from '@/i18n';
import { Card, Divider, Text, useTheme } from '@/ui';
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
      <View style={styles.row}>
        {titles.map((title) => (
          <Text key={title} variant="caption" style={styles.cell}>
            {t(title)}
          </Text>
        ))}
      </View>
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
      <View accessible style={styles.row}>
        <Text style={styles.cell}>{durationSeconds == null ? '--' : formatDuration(durationSeconds)}</Text>
        <Text style={styles.cell}>{formatInterval(interval)}</Text>
        <Text variant="caption" style={styles.cell}>
          {dateInWords(start, locale, { hour: '2-digit', minute: '2-digit' })}
        </Text>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 40, flexDirection: 'row', alignItems: 'center' },
  cell: { flex: 1, textAlign: 'center', fontVariant: ['tabular-nums'] },
});
