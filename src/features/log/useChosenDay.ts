import { useCallback, useState } from 'react';

import { useToday } from '@/shell';
import { isBeingWritten } from './form/openDays';

/** Stands for the day of the moment. */
const TODAY = 'today';

/**
 * The day whose log she has opened, which is today's unless she names another. Today's moves along at midnight, or the morning
 * would be written into the day before, but it stays while she is writing in it. With `useChosenDay<null>` no day need be open.
 */
export function useChosenDay<None extends null = never>(first?: string) {
  const today = useToday();
  const [choice, setChoice] = useState<string | None>(first === undefined || first === today ? TODAY : first);
  const [lastToday, setLastToday] = useState(today);
  if (lastToday !== today) {
    setLastToday(today);
    const isEarlier = lastToday < today; // flown west, she finds it among the days to come
    if (choice === TODAY && isEarlier && isBeingWritten(lastToday)) setChoice(lastToday);
  }
  const choose = useCallback((day: string | None) => setChoice(day === today ? TODAY : day), [today]);
  return [choice === TODAY ? today : choice, choose] as const;
}
