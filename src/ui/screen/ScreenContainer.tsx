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
import { columnOf, type ColumnWidth } from './column';
import { useIsTablet } from './TabletProvider';

const SIDE_PADDING = 16;
/** Keeps the last line clear of the tab bar, which floats over the screens of a phone. */
const TAB_BAR_PADDING = 86;

interface ScreenContainerProps {
  children: ReactNode;
  /** The `ScreenHeader` of a screen that was opened over the tabs. It stays while the content scrolls. */
  header?: ReactNode;
  /** How wide the content gets on a tablet: as wide as a text with a header, and as the screen without one. */
  width?: ColumnWidth;
  /** Off for a screen that lays itself out. */
  scroll?: boolean;
  style?: StyleProp<ViewStyle>;
  /** Turns pull-to-refresh on. */
  onRefresh?: () => void;
  refreshing?: boolean;
  scrollViewRef?: RefObject<ScrollView | null>;
}

/** The frame of a screen: its ground, its margins and the way it scrolls. */
export function ScreenContainer({
  scroll = true,
  header,
  width = header ? 'text' : undefined,
  style,
  ...props
}: ScreenContainerProps) {
  const Screen = scroll ? ScrollingScreen : PlainScreen;
  const column = width && columnOf(width);
  const screen = <Screen {...props} hasHeader={!!header} style={[column, style]} />;
  if (!header) return screen;
  return (
    <Ground>
      <View style={column}>{header}</View>
      {screen}
    </Ground>
  );
}

function Ground({ children }: { children: ReactNode }) {
  const { colors } = useTheme().theme;
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.fill, { backgroundColor: colors.background, paddingTop: top }]}>{children}</View>
  );
}

interface ScreenProps extends Omit<ScreenContainerProps, 'scroll' | 'header' | 'width'> {
  hasHeader: boolean;
}

function PlainScreen({ children, hasHeader, style }: ScreenProps) {
  const { theme } = useTheme();
  const { top, bottom } = useSafeAreaInsets();
  return (
    <View
      style={[
        styles.fill,
        {
          backgroundColor: theme.colors.background,
          paddingTop: hasHeader ? 0 : top,
          paddingBottom: bottom,
        },
        style,
      ]}>
      {children}
    </View>
  );
}

function ScrollingScreen({
  children,
  hasHeader,
  style,
  onRefresh,
  refreshing = false,
  scrollViewRef,
}: ScreenProps) {
  const { colors } = useTheme().theme;
  const insets = useSafeAreaInsets();
  const top = hasHeader ? 8 : insets.top + SIDE_PADDING;
  const tabBarRoom = useTabBarRoom();
  const paddingBottom = hasHeader ? insets.bottom + SIDE_PADDING : tabBarRoom;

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

/** The room that a list of a tab leaves at its end, so that the tab bar covers none of it. */
export function useTabBarRoom(): number {
  const { bottom } = useSafeAreaInsets();
  return bottom + (useIsTablet() ? SIDE_PADDING : TAB_BAR_PADDING);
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
