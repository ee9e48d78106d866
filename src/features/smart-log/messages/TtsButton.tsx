import { ActivityIndicator, View } from 'react-native';

import { IconButton, useTheme } from '@/ui';
import { useReadAloud } from './useReadAloud';

/** Reads an answer of the assistant to her. */
export function TtsButton({ content }: { content: string }) {
  const { colors } = useTheme().theme;
  const { isLoading, isPlaying, toggle } = useReadAloud(content);
  return (
    <View style={{ alignSelf: 'flex-end', marginBottom: -8 }}>
      {isLoading ? (
        <ActivityIndicator size="small" color={colors.textSecondary} style={{ width: 44, height: 44 }} />
      ) : (
        <IconButton
          icon={isPlaying ? 'stop-circle-outline' : 'volume-medium-outline'}
          accessibilityLabel={isPlaying ? 'Stop audio' : 'Play audio'}
          size={18}
          color={colors.textSecondary}
          onPress={toggle}
        />
      )}
    </View>
  );
}
