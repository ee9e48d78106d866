/** "1:15" for 75 seconds. Minutes go beyond 60: nobody counts a labour's minutes in hours. */
export const formatDuration = (seconds: number): string =>
  `${Math.floor(seconds / 60)}:${String(seconds % 60).padStart(2, '0')}`;

/** The same, and "--" for what is not known yet. */
export const formatInterval = (seconds: number): string => (seconds ? formatDuration(seconds) : '--');
