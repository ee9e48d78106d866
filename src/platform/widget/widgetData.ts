import { plainStore } from '../plainStore';

const WIDGET_DATA = 'ambrel_widget_data';

/** What the home-screen widget shows. It is rendered without the app's screens and has only this to go by. */
export interface WidgetSnapshot {
  /** 1 is the day on which the cycle began. */
  cycleDay: number;
  /** Empty on a day without one. */
  phase: string;
  ovulates?: boolean;
  /** Days, never below 0. */
  nextPeriodIn: number;
  /** The day from which to count on. */
  date?: string;
}

/** Null when nothing is known of a cycle: nobody is signed in, or someone who has none. */
export async function getWidgetData(): Promise<WidgetSnapshot | null> {
  try {
    return JSON.parse((await plainStore.get(WIDGET_DATA)) || 'null');
  } catch {
    return null;
  }
}

export const saveWidgetData = (snapshot: WidgetSnapshot) =>
  plainStore.set(WIDGET_DATA, JSON.stringify(snapshot));

export async function clearWidgetData(): Promise<void> {
  await plainStore.remove(WIDGET_DATA).catch(() => {});
}
