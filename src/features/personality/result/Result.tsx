import type { MbtiResult } from '@ambrel/api-client';
import { View } from 'react-native';

import { useTheme } from '@/ui';
import { MbtiImageGallery } from './MbtiImageGallery';
import { ResultCard } from './ResultCard';

export function Result({ result }: { result: MbtiResult }) {
  const { spacing } = useTheme().theme;
  return (
    <View style={{ gap: spacing.lg, paddingTop: spacing.md }}>
      <ResultCard result={result} />
      <MbtiImageGallery type={result.type} />
    </View>
  );
}
