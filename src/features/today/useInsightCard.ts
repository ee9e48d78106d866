import { useLatestInsight } from '@ambrel/api-client';
import type { TextKey } from '@ambrel/domain';
import { useState } from 'react';

/** The latest insight, as far as it is unfolded. */
export function useInsightCard() {
  const { data: insight, isLoading } = useLatestInsight();
  const [isExpanded, setIsExpanded] = useState(false);
  if (!insight) return { insight: null, isLoading };

  const { summary, content, triggerType = '' } = insight;
  const { emoji, titleKey } = TRIGGERS[triggerType] ?? DAILY;
  const isExpandable = !!summary && summary !== content;
  return {
    isLoading,
    insight: {
      emoji,
      titleKey,
      text: summary && !isExpanded ? summary : content,
      toggle: isExpandable
        ? {
            labelKey: isExpanded ? ('common.showLess' as const) : ('common.readMore' as const),
            press: () => setIsExpanded(!isExpanded),
          }
        : null,
    },
  };
}

interface Occasion {
  emoji: string;
  titleKey: TextKey;
}

const DAILY: Occasion = { emoji: '📊', titleKey: 'today.dailyInsight' };

/** What can give rise to an insight. */
const TRIGGERS: Record<string, Occasion | undefined> = {
  PHASE_CHANGE: { emoji: '🌙', titleKey: 'today.insightPhaseChange' },
  PERIOD_START: { emoji: '🩸', titleKey: 'today.insightPeriodStart' },
  STRESS_SPIKE: { emoji: '💨', titleKey: 'today.insightStress' },
  SYMPTOM_PATTERN: { emoji: '🔍', titleKey: 'today.insightSymptom' },
  APPROACHING_OVULATION: { emoji: '✨', titleKey: 'today.insightOvulation' },
  APPROACHING_PERIOD: { emoji: '⚠️', titleKey: 'today.insightPms' },
  PARTNER_PHASE_CHANGE: { emoji: '💑', titleKey: 'today.insightPartner' },
  DAILY_MORNING: { emoji: '🌅', titleKey: 'today.insightMorning' },
};
