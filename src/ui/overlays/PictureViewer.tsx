import { type ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useI18nContext } from '@/i18n';
import { IconButton } from '../components/IconButton';
import { Row } from '../components/Stack';
import { Text } from '../components/Text';
import { useTheme } from '../theme/ThemeProvider';
import { Overlay } from './Overlay';
import { useZoom } from './useZoom';

interface PictureViewerProps {
  /** The picture's address. Without one nothing shows. */
  url: string | null | undefined;
  onClose: () => void;
  /** What the picture is, for those who can't see it. */
  accessibilityLabel: string;
  title?: string;
  caption?: string;
  /** A button at the end of the header, for example to delete the picture. */
  action?: ReactNode;
  /** The picture can't be loaded. */
  onError?: () => void;
}

/** A picture over the whole screen. Two fingers enlarge it; a swipe up or down, or the back button, closes it. */
export function PictureViewer({ url, ...props }: PictureViewerProps) {
  return (
    <Overlay visible={!!url} onClose={props.onClose} animationType="fade">
      {url && <Viewer key={url} url={url} {...props} />}
    </Overlay>
  );
}

function Viewer({
  url,
  onClose,
  accessibilityLabel,
  title,
  caption,
  action,
  onError,
}: PictureViewerProps & { url: string }) {
  const { t } = useI18nContext();
  const { colors, spacing } = useTheme().theme;
  const { top, bottom } = useSafeAreaInsets();
  const { gesture, pictureStyle, onLayout } = useZoom(onClose);

  return (
    <View style={[styles.fill, { backgroundColor: colors.text }]}>
      <GestureDetector gesture={gesture}>
        <View onLayout={onLayout} style={[styles.fill, styles.frame]}>
          <Animated.View style={[styles.fill, pictureStyle]}>
            <Image
              accessible
              accessibilityRole="image"
              accessibilityLabel={accessibilityLabel}
              source={{ uri: url }}
              resizeMode="contain"
              onError={onError}
              style={styles.fill}
            />
          </Animated.View>
        </View>
      </GestureDetector>
      <Row style={[styles.header, { paddingTop: top + spacing.sm, paddingHorizontal: spacing.sm }]}>
        <IconButton
          icon="close"
          size={28}
          color={colors.background}
          accessibilityLabel={t('common.done')}
          onPress={onClose}
        />
        <Text
          variant="subheading"
          color="background"
          accessibilityRole="header"
          align="center"
          style={styles.title}>
          {title}
        </Text>
        <View style={styles.action}>{action}</View>
      </Row>
      {!!caption && (
        <Text color="background" align="center" style={[styles.caption, { bottom: bottom + spacing.md }]}>
          {caption}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  frame: { overflow: 'hidden', paddingVertical: 96 },
  header: { position: 'absolute', top: 0, start: 0, end: 0 },
  title: { flex: 1 },
  action: { minWidth: 44 },
  caption: { position: 'absolute', start: 0, end: 0, opacity: 0.8, pointerEvents: 'none' },
});
