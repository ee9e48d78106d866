import { AccessibilityInfo } from 'react-native';

/** How long a message stays that would usually be there for so many milliseconds: the phone knows who needs more. */
export const readingTime = (usual: number): Promise<number> =>
  AccessibilityInfo.getRecommendedTimeoutMillis(usual);
