import { useQuery } from '@tanstack/react-query';

import { INSIGHTS_KEY } from '../queryKeys';
import { read } from '../read';
import { needed, optional, record, text } from '../records';

export interface Insight {
  /** What gave rise to it, "PERIOD_START" for one. The service may know more kinds than the app. */
  triggerType?: string;
  /** Markdown, shown first. */
  summary?: string;
  /** Markdown. */
  content: string;
}

const asInsight = record<Insight>({
  triggerType: optional(text),
  summary: optional(text),
  content: needed(text),
});

export const useLatestInsight = () =>
  useQuery({
    queryKey: [...INSIGHTS_KEY, 'latest'],
    queryFn: () => read('/ai/insights/latest', asInsight),
  });
