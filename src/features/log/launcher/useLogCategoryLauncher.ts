import type { LogFieldName } from '@ambrel/domain';
import { useCallback, useState } from 'react';

/** Which fields are open. All are closed when the day opens. */
export function useLogCategoryLauncher() {
  const [expanded, setExpanded] = useState<ReadonlySet<LogFieldName>>(new Set());

  const toggle = useCallback(
    (field: LogFieldName) =>
      setExpanded((open) => {
        const changed = new Set(open);
        if (!changed.delete(field)) changed.add(field);
        return changed;
      }),
    [],
  );
  const expand = useCallback(
    (field: LogFieldName) => setExpanded((open) => (open.has(field) ? open : new Set(open).add(field))),
    [],
  );

  return { expanded, toggle, expand };
}
