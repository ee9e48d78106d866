import { useState } from 'react';

interface Entries {
  /** What she has chosen, with its strength. */
  chosen: ReadonlyMap<string, number>;
  toggle: (slug: string) => void;
}

/**
 * Moods and symptoms: a tap chooses, or shows and hides the slider of what is chosen. Only a long press takes an entry
 * out, so that no strength is lost by a tap.
 */
export function useEntryTaps({ chosen, toggle }: Entries) {
  const [opened, setOpened] = useState<string | null>(null);

  const handlePress = (slug: string) => {
    const isNew = !chosen.has(slug);
    if (isNew) toggle(slug);
    setOpened(isNew || opened !== slug ? slug : null);
  };
  const handleLongPress = (slug: string) => {
    if (!chosen.has(slug)) return;
    toggle(slug);
    if (opened === slug) setOpened(null);
  };

  return { opened: opened !== null && chosen.has(opened) ? opened : null, handlePress, handleLongPress };
}
