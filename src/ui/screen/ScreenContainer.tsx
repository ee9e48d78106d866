import { useNavigation, useScrollToTop } from 'expo-router';
import { useEffect, useRef, type ReactNode, type RefObject } from 'react';
import {
  RefreshControl,
  StyleSheet,
  View,
  type ScrollView,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { FormScrollView } from '@/platform/keyboard';
import { useTheme } from '../theme/ThemeProvider';
import { useIsTablet } from './TabletProvider';

const SIDE_PADDING = 16;
/** Keeps the last line clear of the tab bar, which floats over the screens of a phone. */
const TAB_BAR_PADDING = 86;

export interface ScreenContainerProps {
  children: ReactNode;
  /** Off for a screen that lays itself out. */
  scroll?: boolean;
  style?: StyleProp<ViewStyle>;
  /** Turns pull-to-refresh on. */
  onRefresh?: () => void;
  refreshing?: boolean;
  scrollViewRef?: RefObject<ScrollView | null>;
}

/** The frame of a screen: its ground, its margins and the way it scrolls. */
export function ScreenContainer({ scroll = true, ...props }: ScreenContainerProps) {
  return scroll ? <ScrollingScreen {...props} /> : <PlainScreen {...props} />;
}

function PlainScreen({ children, style }: ScreenContainerProps) {
  const { theme } = useTheme();
  const { top, bottom } = useSafeAreaInsets();
  return (
    <View
      style={[
        styles.fill,
        { backgroundColor: theme.colors.background, paddingTop: top, paddingBottom: bottom },
        style,
      ]}>
      {children}
    </View>
  );
}

function ScrollingScreen({
  children,
  style,
  onRefresh,
  refreshing = false,
  scrollViewRef,
}: ScreenContainerProps) {
  const { colors } = useTheme().theme;
  const insets = useSafeAreaInsets();
  const top = insets.top + SIDE_PADDING;
  const paddingBottom = insets.bottom + (useIsTablet() ? SIDE_PADDING : TAB_BAR_PADDING);

  const ownRef = useRef<ScrollView>(null);
  const ref = scrollViewRef ?? ownRef;
  useScrollToTop(ref); // a press on the tab that is shown already
  useResetWhenLeft(ref);

  return (
    <FormScrollView
      ref={ref}
      style={[styles.fill, { backgroundColor: colors.background }]}
      contentContainerStyle={[styles.content, { paddingTop: top, paddingBottom }, style]}
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      refreshControl={
        onRefresh && (
          <RefreshControl
            refreshing={refreshing}
            onRefresh={onRefresh}
            colors={[colors.primary]}
            tintColor={colors.primary}
            progressViewOffset={top}
          />
        )
      }>
      {children}
    </FormScrollView>
  );
}

/** Another tab is opened at its top again. Under a screen that was pushed over all tabs the place is kept. */
function useResetWhenLeft(ref: RefObject<ScrollView | null>) {
  const navigation = useNavigation();
  useEffect(
    () =>
      navigation.addListener('blur' as never, () => {
        if (navigation.getParent()?.isFocused()) ref.current?.scrollTo({ y: 0, animated: false });
      }),
    [navigation, ref],
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { flexGrow: 1, paddingHorizontal: SIDE_PADDING },
});
