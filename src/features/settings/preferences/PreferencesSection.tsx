/*
 * Lists the settings of the app in one group. Time zone, quiet hours, first day of the week and
 * the switch for her own calendar need the loaded preferences; language, notifications and app
 * lock are drawn without them. Changes to the preferences go through one `save`, which
 * `QuietHours` is handed as well.
 */
import { usePreferences } from '@ambrel/api-client';
import { LOCALE_DISPLAY_NAMES, SUPPORTED_LOCALES } from '@ambrel/domain';
import { useRouter } from 'expo-router';

import { useI18nContext } from '@/i18n';
import { useRole } from '@/session';
import { SwitchRow } from '@/ui';
import { RowsPlaceholder } from '../RowsPlaceholder';
import { SettingsRows, type SectionProps } from '../SettingsSection';
import { usePreferenceSave } from '../usePreferenceSave';
import { AppLockRow } from './AppLockRow';
import { PrefRow } from './PrefRow';
import { QuietHours } from './QuietHours';
import { useNotificationStatus } from './useNotificationStatus';

/** What she has chosen for the app. The phone's own part of it is there without the service too. */
export function PreferencesSection({ bare }: SectionProps) {
  const { t } = useI18nContext();
  const router = useRouter();
  const { isMale } = useRole();
  const { save } = usePreferenceSave();
  const notificationStatus = useNotificationStatus();
  // When loading ends without data, the placeholder goes and only the rows that don't need the
  // preferences stay.
  const { data: preferences, isLoading } = usePreferences();
  // A press on the first day of the week swaps 1 (Monday) for 0 (Sunday) and back. The last switch
  // needs both the role and the preferences, as it reads its value from them.
  return (
    <SettingsRows bare={bare}>
      {isLoading && <RowsPlaceholder count={2} />}
      {preferences && <PrefRow label={t('profile.timezone')} value={preferences.timezone} />}
      {preferences && <QuietHours preferences={preferences} save={save} />}
      <LanguageRow />
      {preferences && (
        <PrefRow
          label={t('profile.firstDayOfWeek')}
          value={t(preferences.firstDayOfWeek === 0 ? 'calendar.weekdays.sun' : 'calendar.weekdays.mon')}
          onPress={() => save({ firstDayOfWeek: preferences.firstDayOfWeek === 1 ? 0 : 1 })}
        />
      )}
      <PrefRow
        label={t('profile.notificationSettings')}
        value={notificationStatus}
        onPress={() => router.push('/(app)/notification-settings')}
      />
      <AppLockRow />
      {isMale && preferences && (
        <SwitchRow
          title={t('profile.showOwnCalendar')}
          value={preferences.showOwnCalendar}
          onValueChange={(isShown) => save({ showOwnCalendar: isShown })}
        />
      )}
    </SettingsRows>
  );
}

/** Each press goes on to the next language. */
function LanguageRow() {
  const { t, locale, setLocale } = useI18nContext();
  // The modulo leads from the last language back to the first: with 3 languages, index 2 gives (2
  // + 1) % 3 = 0. A locale that isn't in the list has index -1 and gives the first one, too. The
  // `!` holds as long as the list isn't empty.
  const next = SUPPORTED_LOCALES[(SUPPORTED_LOCALES.indexOf(locale) + 1) % SUPPORTED_LOCALES.length]!;
  return (
    <PrefRow
      label={t('profile.language')}
      value={LOCALE_DISPLAY_NAMES[locale]}
      onPress={() => setLocale(next)}
    />
  );
}
