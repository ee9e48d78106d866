import { useForegroundRefetch } from '@ambrel/api-client';
import { FeatureKey } from '@ambrel/domain';
import { Tabs } from 'expo-router';
import { Easing, StyleSheet, useWindowDimensions, View, type Animated, type ColorValue } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useI18nContext } from '@/i18n';
import { device } from '@/platform/device';
import { Glyph, Text, useReducedMotion, useTheme, type IconName } from '@/ui';
import { guardTab } from '../screenLayouts';
import { useFeature } from '../useFeature';
import { BAR_HEIGHT, CurvedTabBarBackground } from './CurvedTabBarBackground';
import { ARTICLES, CALENDAR, LOG, SETTINGS, TODAY, TRENDS, type TabItem } from './tabItems';
import { TabletTabsLayout } from './TabletTabsLayout';
import { useOpenLog } from './useOpenLog';

const SWITCH_MS = 300;

/** The main area of the app: a tab bar on phones, a side bar on tablets. */
export function TabsLayout() {
  useForegroundRefetch();
  return device.isTablet ? <TabletTabsLayout /> : <PhoneTabsLayout />;
}

function PhoneTabsLayout() {
  const { t } = useI18nContext();
  const { theme } = useTheme();
  const { colors } = theme;
  const { width } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  const isMotionReduced = useReducedMotion();
  const hasArticles = useFeature(FeatureKey.ARTICLES);
  const openLog = useOpenLog();

  const button = ({ labelKey, icon, iconActive }: TabItem) => ({
    title: t(labelKey),
    tabBarLabel: ({ color, children }: TabLabelProps) => <TabLabel color={color}>{children}</TabLabel>,
    tabBarIcon: ({ focused, color, size }: TabIconState) => (
      <TabIcon name={focused ? iconActive : icon} color={color} size={size} />
    ),
  });

  return (
    <Tabs
      screenLayout={guardTab}
      screenOptions={{
        headerShown: false,
        tabBarActiveTintColor: colors.primary,
        tabBarInactiveTintColor: colors.textSecondary,
        tabBarHideOnKeyboard: true,
        tabBarLabelPosition: 'below-icon', // also in a wide window, where it would stand in the icon
        tabBarStyle: [styles.bar, { height: BAR_HEIGHT + bottom }], // the buttons stay above the phone's own
        tabBarBackground: () => <CurvedTabBarBackground theme={theme} />,
        sceneStyle: { backgroundColor: colors.background },
        ...(isMotionReduced ? { animation: 'none' } : slideTransition(width)),
      }}>
      <Tabs.Screen name="today" options={button(TODAY)} />
      <Tabs.Screen name="trends" options={button(TRENDS)} />
      <Tabs.Screen name="activity" options={{ href: null }} />
      <Tabs.Screen
        name="calendar"
        options={{
          ...button(CALENDAR),
          tabBarIcon: (state) => <View style={styles.raised}>{button(CALENDAR).tabBarIcon(state)}</View>,
        }}
      />
      <Tabs.Screen name="articles" options={{ ...button(ARTICLES), ...(!hasArticles && { href: null }) }} />
      <Tabs.Screen
        name="log-tab"
        options={{ ...button(LOG), ...(hasArticles && { href: null }) }}
        listeners={{
          tabPress: (event) => {
            event.preventDefault(); // the log opens over the tab that is shown
            openLog();
          },
        }}
      />
      <Tabs.Screen name="profile" options={button(SETTINGS)} />
    </Tabs>
  );
}

interface TabIconState {
  focused: boolean;
  color: ColorValue;
  size: number;
}

interface TabLabelProps {
  color: ColorValue;
  children: string;
}

/** Grows a little with her text size, and no further than its place. */
const TabLabel = ({ color, children }: TabLabelProps) => (
  <Text
    numberOfLines={1}
    adjustsFontSizeToFit
    maxFontSizeMultiplier={1.3}
    align="center"
    style={[styles.label, { color }]}>
    {children}
  </Text>
);

export function TabIcon({ name, color, size }: { name: IconName; color: ColorValue; size: number }) {
  return <Glyph name={name} color={color as string} size={size} />;
}

/** The scenes move past each other, as far as the window is wide. */
function slideTransition(width: number) {
  return {
    transitionSpec: {
      animation: 'timing',
      config: { duration: SWITCH_MS, easing: Easing.out(Easing.cubic) },
    },
    sceneStyleInterpolator: ({ current }: { current: { progress: Animated.Value } }) => ({
      sceneStyle: {
        transform: [
          {
            translateX: current.progress.interpolate({
              inputRange: [-1, 0, 1],
              outputRange: [-width, 0, width],
            }),
          },
        ],
      },
    }),
  } as const;
}

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    backgroundColor: 'transparent',
    borderTopWidth: 0,
    elevation: 0,
  },
  // a long name uses the button's padding too: "Einstellungen" is whole on a narrow phone
  label: { fontSize: 10, lineHeight: 14, fontWeight: '600', marginHorizontal: -5, maxWidth: '116%' },
  raised: { transform: [{ translateY: -6 }, { scale: 1.35 }] },
});
