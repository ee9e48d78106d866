import { useLatestInsight } from '@ambrel/api-client';
import { useState } from 'react';

/** The latest insight, as far as it is unfolded. */
export function useInsightCard() {
  const { data: insight, isLoading } = useLatestInsight();
  const [isExpanded, setIsExpanded] = useState(false);
  if (!insight) return { insight: null, isLoading };

  const { summary, content, triggerType = '' } = insight;
  const isExpandable = !!summary && summary !== content;
  return {
    isLoading,
    insight: {
      ...(TRIGGERS[triggerType] ?? { emoji: '📊', titleKey: 'today.dailyInsight' }),
      text: summary && !isExpanded ? summary : content,
      toggle: isExpandable
        ? {
            labelKey: isExpanded ? 'common.showLess' : 'common.readMore',
            press: () => setIsExpanded(!isExpanded),
          }
        : null,
    },
  };
}

/** What can give rise to an insight. */
const TRIGGERS: Record<string, { emoji: string; titleKey: string } | undefined> = {
  PHASE_CHANGE: { emoji: '🌙', titleKey: 'today.insightPhaseChange' },
  PERIOD_START: { emoji: '🩸', titleKey: 'today.insightPeriodStart' },
  STRESS_SPIKE: { emoji: '💨', titleKey: 'today.insightStress' },
  SYMPTOM_PATTERN: { emoji: '🔍', titleKey: 'today.insightSymptom' },
  APPROACHING_OVULATION: { emoji: '✨', titleKey: 'today.insightOvulation' },
  APPROACHING_PERIOD: { emoji: '⚠️', titleKey: 'today.insightPms' },
  PARTNER_PHASE_CHANGE: { emoji: '💑', titleKey: 'today.insightPartner' },
  DAILY_MORNING: { emoji: '🌅', titleKey: 'today.insightMorning' },
};
