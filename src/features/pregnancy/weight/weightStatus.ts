/*
 * Maps a status to its icon, colour key and text key. One that the table doesn't know looks like
 * on_track, so callers get a set either way.
 */
import type { WeightCorridor } from '@ambrel/api-client';

const LOOKS = {
  on_track: { icon: 'checkmark-circle', colorKey: 'success', labelKey: 'weightChart.statusOnTrack' },
  above: { icon: 'arrow-up-circle', colorKey: 'warning', labelKey: 'weightChart.statusAbove' },
  below: { icon: 'arrow-down-circle', colorKey: 'warning', labelKey: 'weightChart.statusBelow' },
} as const;

/** How her gain stands to the recommended range. */
export const getStatusConfig = (status: WeightCorridor['status']) => LOOKS[status] ?? LOOKS.on_track;
