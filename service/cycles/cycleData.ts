import { conversations } from '../assistant/conversations';
import { dailyLogs } from '../daily-logs/dailyLogs';
import { forgetHealthSamples } from '../health-sync/healthSamples';
import { pictures } from '../pictures/pictures';
import type { Service } from '../types';
import { usualLengths } from './usualLengths';

/** What she has written about her cycle. Whatever is worked out from it goes with it. */
const CYCLE_DATA = [dailyLogs, usualLengths, conversations];

export function forgetCycleData(service: Service, owner: string): void {
  const { store } = service;
  const tests = store
    .rows(dailyLogs, owner)
    .list()
    .flatMap(({ testPhotos }) => testPhotos.map(({ id }) => id));
  const shownToAssistant = store
    .rows(conversations, owner)
    .list()
    .flatMap(({ messages }) => messages.flatMap(({ pictureIds }) => pictureIds));
  for (const id of [...tests, ...shownToAssistant]) store.rows(pictures, owner).remove(id);
  for (const records of CYCLE_DATA) store.empty(records, owner);
  forgetHealthSamples(service, owner);
}
