/*
 * Puts the result card above the pictures; the gallery needs just the type, so it doesn't depend
 * on the scores.
 */
import type { MbtiResult } from '@ambrel/api-client';

import { Stack, useTheme } from '@/ui';
import { MbtiImageGallery } from './MbtiImageGallery';
import { ResultCard } from './ResultCard';

export function Result({ result }: { result: MbtiResult }) {
  const { spacing } = useTheme().theme;
  return (
    <Stack gap="lg" style={{ paddingTop: spacing.md }}>
      <ResultCard result={result} />
      <MbtiImageGallery type={result.type} />
    </Stack>
  );
}
