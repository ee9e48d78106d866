import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';

import { useTheme } from '../theme/ThemeProvider';
import { initialsOf } from './initials';
import { Text } from './Text';

interface UserAvatarProps {
  /** The picture that the person uploaded. */
  avatarUrl?: string | null;
  /** Shown without an uploaded one. */
  gravatarUrl?: string | null;
  /** Its initials stand in for a picture. */
  name?: string | null;
  size?: number;
  /** An address showed no picture. */
  onFailure?: (url: string) => void;
}

/** A person as a circle. It says nothing to a screen reader: the name stands beside it. */
export function UserAvatar({ avatarUrl, gravatarUrl, name, size = 40, onFailure }: UserAvatarProps) {
  const { colors } = useTheme().theme;
  const [failedUrls, setFailedUrls] = useState<string[]>([]);
  const url = [avatarUrl, gravatarUrl].find((address) => address && !failedUrls.includes(address));
  const circle = { width: size, height: size, borderRadius: size / 2 };

  if (url) {
    return (
      <Image
        key={url}
        accessible={false}
        source={{ uri: url }}
        onError={() => {
          setFailedUrls((failed) => [...failed, url]);
          onFailure?.(url);
        }}
        style={[circle, { borderWidth: 1, borderColor: colors.border, backgroundColor: colors.surface }]}
      />
    );
  }
  return (
    <View
      aria-hidden
      importantForAccessibility="no-hide-descendants"
      style={[styles.initials, circle, { backgroundColor: `${colors.primary}20` }]}>
      <Text
        color="primary"
        allowFontScaling={false}
        style={{ fontSize: size * 0.35, lineHeight: size * 0.5, fontWeight: '600' }}>
        {initialsOf(name)}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({ initials: { alignItems: 'center', justifyContent: 'center' } });
