/*
 * Puts the log form on a screen of its own, with a header and a way to the field settings. The day
 * goes from the route through a check and useChosenDay to the form, which is standalone here and
 * so closes after a save.
 */
import { isRealDay } from '@ambrel/domain';
import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useI18nContext } from '@/i18n';
import { columnOf, IconButton, ScreenHeader, useRouteParams, useTheme } from '@/ui';
import { LogFormBody } from './LogFormBody';
import { useChosenDay } from './useChosenDay';

export function LogScreen() {
  const { colors } = useTheme().theme;
  const { top, bottom } = useSafeAreaInsets();
  const { t } = useI18nContext();
  const { date: linked } = useRouteParams<'date'>();
  // A link such as 2026-02-30 fails the check and counts as no link at all.
  const [date] = useChosenDay(linked && isRealDay(linked) ? linked : undefined);
  // The form gets at least 12 below its buttons: an inset of 0 becomes 12, one of 34 stays 34.
  return (
    <View style={[styles.fill, { backgroundColor: colors.background, paddingTop: top }]}>
      <View style={styles.column}>
        <ScreenHeader title={t('log.title')} action={<FieldSettingsButton />} />
        <LogFormBody date={date} bottomInset={Math.max(bottom, 12)} standalone />
      </View>
    </View>
  );
}

function FieldSettingsButton() {
  const { t } = useI18nContext();
  const router = useRouter();
  return (
    <IconButton
      icon="options-outline"
      accessibilityLabel={t('a11y.logFieldSettings')}
      onPress={() => router.push('/(app)/log-field-settings')}
    />
  );
}

/**
 * The column's own rules come after flex, so they win where both set the same property.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  column: { flex: 1, ...columnOf('text') },
});
