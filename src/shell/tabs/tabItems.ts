import type { TextKey } from '@ambrel/domain';
import type { Href } from 'expo-router';

import type { IconName } from '@/ui';

/** One way into the main area: a button of the phone's tab bar, an entry of the tablet's side bar. */
export interface TabItem {
  /** The route segment that marks it as the current one. */
  segment: string;
  route: Href;
  labelKey: TextKey;
  icon: IconName;
  iconActive: IconName;
}

export const TODAY: TabItem = {
  segment: 'today',
  route: '/(app)/(tabs)/today',
  labelKey: 'tabs.today',
  icon: 'sunny-outline',
  iconActive: 'sunny',
};

export const TRENDS: TabItem = {
  segment: 'trends',
  route: '/(app)/(tabs)/trends',
  labelKey: 'tabs.trends',
  icon: 'stats-chart-outline',
  iconActive: 'stats-chart',
};

export const CALENDAR: TabItem = {
  segment: 'calendar',
  route: '/(app)/(tabs)/calendar',
  labelKey: 'tabs.calendar',
  icon: 'calendar-outline',
  iconActive: 'calendar',
};

export const ARTICLES: TabItem = {
  segment: 'articles',
  route: '/(app)/(tabs)/articles',
  labelKey: 'tabs.articles',
  icon: 'newspaper-outline',
  iconActive: 'newspaper',
};

/** Takes the place of the articles for who has switched them off. Opens a screen over the tabs. */
export const LOG: TabItem = {
  segment: 'log',
  route: '/(app)/log',
  labelKey: 'tabs.log',
  icon: 'add-circle-outline',
  iconActive: 'add-circle',
};

export const SETTINGS: TabItem = {
  segment: 'profile',
  route: '/(app)/(tabs)/profile',
  labelKey: 'tabs.settings',
  icon: 'settings-outline',
  iconActive: 'settings',
};
