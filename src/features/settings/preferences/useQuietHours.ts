/*
 * Keeps drafts of the quiet hours apart from the saved ones. Opening the form fills the drafts,
 * the pickers change only these, and saving or clearing sends both times together and closes the
 * form.
 */
import type { PreferencesChange, UserPreferences } from '@ambrel/api-client';
import { useState } from 'react';

/**
 * Suggested for a time that isn't set yet. Together they make ten hours across midnight.
 */
const DEFAULT_START = '22:00';
const DEFAULT_END = '08:00';

interface QuietHours {
  preferences: UserPreferences;
  save: (change: PreferencesChange) => unknown;
}

/** The span may cross midnight, as the usual one does. */
export function useQuietHours({ preferences, save }: QuietHours) {
  const { quietHoursStart, quietHoursEnd } = preferences;
  const [showQuietHoursEdit, setShowQuietHoursEdit] = useState(false);
  const [start, setStart] = useState(DEFAULT_START);
  const [end, setEnd] = useState(DEFAULT_END);

  const finish = (hours: Pick<PreferencesChange, 'quietHoursStart' | 'quietHoursEnd'>) => {
    // The form closes without waiting for the answer. The row reads its hours from `preferences`,
    // not from the drafts.
    void save(hours);
    setShowQuietHoursEdit(false);
  };
  return {
    quietHours: quietHoursStart && quietHoursEnd ? `${quietHoursStart} - ${quietHoursEnd}` : null,
    showQuietHoursEdit,
    handleEditQuietHours: () => {
      // Refilled on each opening, so that times from an abandoned edit don't come back.
      setStart(quietHoursStart || DEFAULT_START);
      setEnd(quietHoursEnd || DEFAULT_END);
      setShowQuietHoursEdit(true);
    },
    start,
    setStart,
    end,
    setEnd,
    handleSaveQuietHours: () => finish({ quietHoursStart: start, quietHoursEnd: end }),
    // Null in both fields stands for no quiet hours. If only one of them is missing, `quietHours`
    // is null as well.
    handleClearQuietHours: () => finish({ quietHoursStart: null, quietHoursEnd: null }),
  };
}
