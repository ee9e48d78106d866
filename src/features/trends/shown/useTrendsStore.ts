import { z } from 'zod';
import { create } from 'zustand';

import { plainStore } from '@/platform/plainStore';

export enum TrendChart {
  BBT = 'bbt',
  CYCLE_LENGTH = 'cycleLength',
  SYMPTOMS = 'symptoms',
  MOOD_WEIGHT = 'moodWeight',
}

/** From the top of the screen on. */
export const TREND_CHART_ORDER = [
  TrendChart.BBT,
  TrendChart.CYCLE_LENGTH,
  TrendChart.SYMPTOMS,
  TrendChart.MOOD_WEIGHT,
] as const;

const STORAGE_KEY = '@ambrel/trends-chart-visibility';

/** What is missing or damaged is shown. */
const isShown = z.boolean().catch(true);
const visibilityShape = z.object({
  [TrendChart.BBT]: isShown,
  [TrendChart.CYCLE_LENGTH]: isShown,
  [TrendChart.SYMPTOMS]: isShown,
  [TrendChart.MOOD_WEIGHT]: isShown,
});
type Visibility = z.infer<typeof visibilityShape>;

interface TrendsState {
  visibility: Visibility;
  /** The stored choice has been read. */
  hydrated: boolean;
  /** The charts that she switched before that. They stay as she switched them; the others follow the stored choice. */
  early: Partial<Visibility>;
  hydrate: () => Promise<void>;
  toggleChart: (chart: TrendChart) => void;
}

/** Which of her charts she wants to see. */
export const useTrendsStore = create<TrendsState>((set, get) => ({
  visibility: visibilityShape.parse({}),
  hydrated: false,
  early: {},

  async hydrate() {
    if (get().hydrated) return;
    const stored = await readVisibility();
    const { hydrated, early } = get();
    if (hydrated) return; // by another call
    const visibility = { ...stored, ...early };
    set({ visibility, hydrated: true });
    if (Object.keys(early).length > 0) save(visibility);
  },

  toggleChart(chart) {
    const { hydrated, early, ...state } = get();
    const change = { [chart]: !state.visibility[chart] };
    const visibility = { ...state.visibility, ...change };
    set({ visibility, early: { ...early, ...change } });
    if (hydrated) save(visibility);
  },
}));

async function readVisibility(): Promise<Visibility> {
  try {
    return visibilityShape.parse(JSON.parse((await plainStore.get(STORAGE_KEY)) || '{}'));
  } catch {
    return visibilityShape.parse({});
  }
}

const save = (visibility: Visibility) =>
  void plainStore.set(STORAGE_KEY, JSON.stringify(visibility)).catch(() => {}); // it holds for this run at least
