import { addToDay, daysFrom, isRealDay } from '@ambrel/domain';

import { dayIn } from '../days';
import { EVERYBODY, table } from '../store';
import type { Service } from '../types';

interface Stories {
  endOn: string;
  owners: string[];
}

const stories = table<Stories>('demo-stories');

/** The day on which the demo stories end: that of this machine. */
export const lastDayOfStories = (service: Service): string =>
  dayIn(Intl.DateTimeFormat().resolvedOptions().timeZone, service.now());

export function rememberStories(service: Service, owners: string[]): void {
  service.store.rows(stories, EVERYBODY).put('current', { endOn: lastDayOfStories(service), owners });
}

/**
 * A service that starts on a later day moves the demo accounts there, with all that was tried in them since. So who is on
 * day 12 of her cycle stays there.
 */
export function keepStoriesOnTheirDay(service: Service): void {
  const written = service.store.rows(stories, EVERYBODY).get('current');
  const days = written ? daysFrom(written.endOn, lastDayOfStories(service)) : 0;
  if (!written || days === 0) return;
  for (const owner of written.owners) service.store.rewrite(owner, (text) => moveDays(text, days));
  rememberStories(service, written.owners);
}

const moveDays = (text: string, days: number): string =>
  text.replace(/\b\d{4}-\d\d-\d\d(?=["T ])/g, (day) => (isRealDay(day) ? addToDay(day, days) : day));
