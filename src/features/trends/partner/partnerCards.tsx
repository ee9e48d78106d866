/*
 * Shows a partner's cycle lengths, symptoms and moods with the same calculations and card
 * components as a user's own trends. Only the source differs: the requests take a partnershipId.
 * The symptom and mood cards both go through usePartnerFrequency, which picks one kind of entry
 * out of the logs and ranks it.
 */
import { usePartnerCycles, usePartnerLogs } from '@ambrel/api-client';
import { LogOptionCategory } from '@ambrel/domain';
import { useMemo } from 'react';

import { useI18nContext } from '@/i18n';
import { ChartCard } from '@/ui';
import { cardState } from '../cardState';
import { CycleBars } from '../cycle-length/CycleBars';
import { cycleLengthChart } from '../cycle-length/cycleLengthChart';
import { FrequencyCard } from '../frequency/FrequencyCard';
import { rankByFrequency } from '../frequency/rankByFrequency';
import { SYMPTOM_COLORS } from '../frequency/SymptomFrequencyCard';
import { useLastNDaysRange } from '../useLastNDaysRange';

interface PartnerCardProps {
  partnershipId: string;
}

export function PartnerCycleLengthCard({ partnershipId }: PartnerCardProps) {
  const { t } = useI18nContext();
  const cycles = usePartnerCycles({ partnershipId });
  // Calculated again only when the request delivers other data.
  const chart = useMemo(() => cycleLengthChart(cycles.data ?? []), [cycles.data]);
  return (
    <ChartCard
      {...cardState(cycles)}
      title={t('trends.cycle.title')}
      isEmpty={!chart}
      emptyText={t('trends.partner.cycle.empty')}
      emptyIcon="repeat-outline">
      {chart && <CycleBars {...chart} />}
    </ChartCard>
  );
}

/**
 * The kind chooses the entries and the category their labels, so the two must be changed together.
 */
export function PartnerSymptomFrequencyCard({ partnershipId }: PartnerCardProps) {
  const { t } = useI18nContext();
  return (
    <FrequencyCard
      {...usePartnerFrequency(partnershipId, 'symptoms')}
      isPartners
      category={LogOptionCategory.SYMPTOM}
      colors={SYMPTOM_COLORS}
      title={t('trends.symptoms.title')}
      emptyText={t('trends.partner.symptoms.empty')}
      emptyIcon="bandage-outline"
    />
  );
}

/**
 * MOOD_COLORS is declared further down, which works because it is read on render, when the module
 * has been evaluated.
 */
export function PartnerMoodCard({ partnershipId }: PartnerCardProps) {
  const { t } = useI18nContext();
  return (
    <FrequencyCard
      {...usePartnerFrequency(partnershipId, 'moods')}
      isPartners
      category={LogOptionCategory.MOOD}
      colors={MOOD_COLORS}
      title={t('trends.partner.mood.title')}
      emptyText={t('trends.partner.mood.empty')}
      emptyIcon="happy-outline"
    />
  );
}

/**
 * By rank, like SYMPTOM_COLORS, and six for the same reason.
 */
const MOOD_COLORS = ['primary', 'ovulation', 'fertile', 'luteal', 'follicular', 'primaryLight'] as const;

/** One request answers for both kinds. */
function usePartnerFrequency(partnershipId: string, kind: 'symptoms' | 'moods') {
  // The kind stays out of the arguments, so both cards ask for exactly the same days. It only
  // selects the field afterwards.
  const days = usePartnerLogs({ partnershipId, ...useLastNDaysRange(90) });
  const items = useMemo(
    () => rankByFrequency((days.data ?? []).flatMap((day) => day[kind])),
    [days.data, kind],
  );
  return { items, ...cardState(days) };
}
