import type { LogFieldName } from '@ambrel/domain';
import { useCallback, useState } from 'react';

/** Which fields are open, and which of them she has opened or closed last. All are closed when the day opens. */
export function useLogCategoryLauncher() {
  const [expanded, setExpanded] = useState<ReadonlySet<LogFieldName>>(new Set());
  const [last, setLast] = useState<LogFieldName>();

  const toggle = useCallback((field: LogFieldName) => {
    setLast(field);
    setExpanded((open) => {
      const changed = new Set(open);
      if (!changed.delete(field)) changed.add(field);
      return changed;
    });
  }, []);
  const expand = useCallback((field: LogFieldName) => {
    setLast(field);
    setExpanded((open) => (open.has(field) ? open : new Set(open).add(field)));
  }, []);

  return { expanded, last, toggle, expand };
}
