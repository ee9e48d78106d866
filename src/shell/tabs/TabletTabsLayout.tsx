import { FeatureKey } from '@ambrel/domain';
import { Tabs, useRouter, useSegments } from 'expo-router';
import { Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useI18nContext } from '@/i18n';
import { Glyph, Row, Stack, Text, useTheme } from '@/ui';
import { guardTab } from '../screenLayouts';
import { useFeature } from '../useFeature';
import { ARTICLES, CALENDAR, LOG, SETTINGS, TODAY, TRENDS, type TabItem } from './tabItems';
import { useOpenLog } from './useOpenLog';

const SCREENS = ['today', 'trends', 'log-tab', 'activity', 'calendar', 'articles', 'profile'];

export function TabletTabsLayout() {
  const { colors } = useTheme().theme;
  return (
    <Row align="stretch" style={[styles.row, { backgroundColor: colors.background }]}>
      <SideBar />
      <View style={styles.content}>
        <Tabs
          tabBar={() => null}
          screenLayout={guardTab}
          screenOptions={{ headerShown: false, sceneStyle: { backgroundColor: colors.background } }}>
          {SCREENS.map((name) => (
            <Tabs.Screen key={name} name={name} />
          ))}
        </Tabs>
      </View>
    </Row>
  );
}

function SideBar() {
  const { colors } = useTheme().theme;
  const { top, bottom } = useSafeAreaInsets();
  const hasArticles = useFeature(FeatureKey.ARTICLES);
  const current = (useSegments() as string[])[2] ?? TODAY.segment;

  const entry = (item: TabItem) => (
    <SideBarItem key={item.segment} item={item} isCurrent={item.segment === current} />
  );
  return (
    <View
      style={[
        styles.bar,
        { backgroundColor: colors.surface, borderEndColor: colors.border },
        { paddingTop: top + 12, paddingBottom: bottom + 12 },
      ]}>
      <Stack gap="xs">{[TODAY, TRENDS, CALENDAR, hasArticles ? ARTICLES : LOG].map(entry)}</Stack>
      <View style={styles.spacer} />
      {entry(SETTINGS)}
    </View>
  );
}

function SideBarItem({ item, isCurrent }: { item: TabItem; isCurrent: boolean }) {
  const { t } = useI18nContext();
  const { colors } = useTheme().theme;
  const router = useRouter();
  const openLog = useOpenLog();
  const color = isCurrent ? 'primary' : 'textSecondary';

  return (
    <Pressable
      accessibilityRole="button"
      accessibilityState={{ selected: isCurrent }}
      onPress={item === LOG ? openLog : () => router.push(item.route)}
      style={[styles.entry, isCurrent && { backgroundColor: `${colors.primary}20` }]}>
      <Glyph name={isCurrent ? item.iconActive : item.icon} size={22} color={colors[color]} />
      <Text numberOfLines={1} color={color} style={[styles.label, isCurrent && styles.currentLabel]}>
        {t(item.labelKey)}
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flex: 1 },
  content: { flex: 1 },
  bar: { width: 220, paddingHorizontal: 12, borderEndWidth: 1 },
  spacer: { flex: 1 },
  entry: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    minHeight: 48,
    paddingHorizontal: 14,
    paddingVertical: 12,
    borderRadius: 12,
  },
  label: { flexShrink: 1, fontSize: 15 },
  currentLabel: { fontWeight: '600' },
});
