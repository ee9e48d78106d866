/*
 * Gathers the symptoms of all logs of the last 90 days into one list, ranks them and hands the
 * ranking to FrequencyCard.
 */
import { useDailyLogs } from '@ambrel/api-client';
import { LogOptionCategory } from '@ambrel/domain';
import { useMemo } from 'react';

import { useI18nContext } from '@/i18n';
import { cardState } from '../cardState';
import { useLastNDaysRange } from '../useLastNDaysRange';
import { FrequencyCard } from './FrequencyCard';
import { rankByFrequency } from './rankByFrequency';

/** Which symptoms she has had most often. */
export function SymptomFrequencyCard() {
  const { t } = useI18nContext();
  const model = useSymptomFrequencyCard();
  return (
    <FrequencyCard
      {...model}
      category={LogOptionCategory.SYMPTOM}
      colors={SYMPTOM_COLORS}
      title={t('trends.symptoms.title')}
      emptyText={t('trends.symptoms.empty')}
      emptyIcon="bandage-outline"
      caption={t('trends.symptoms.caption')}
    />
  );
}

/**
 * Given by rank and not by symptom: the most frequent one gets the first. There are six because
 * rankByFrequency returns at most six items.
 */
export const SYMPTOM_COLORS = [
  'period',
  'ovulation',
  'primaryLight',
  'fertile',
  'success',
  'primary',
] as const;

function useSymptomFrequencyCard() {
  const range = useLastNDaysRange(90);
  // The limit lies above the 90 days of the range, so with one log a day none is cut off.
  const logs = useDailyLogs({ ...range, limit: 100 });
  const items = useMemo(
    () => rankByFrequency((logs.data ?? []).flatMap(({ symptoms }) => symptoms)),
    [logs.data],
  );
  return { items, ...cardState(logs) };
}
