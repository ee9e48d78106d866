import type { Cycle, DailyLog } from '@ambrel/api-client';
import { addToDay, CycleStatus, daysFrom } from '@ambrel/domain';

import type { Standing } from '../cycles/standing';
import { counted, plainName, spoken, spokenWithYear } from '../wording';
import { PdfPage, toPdf } from './pdf';

const MARGIN = 50;
const ACCENT = '#b4577e';
const SOFT = '#f3dbe5';
const MUTED_TEXT = '#75697c';
const CYCLES_SHOWN = 12;
const CYCLES_TOP = 248;
const CYCLE_HEIGHT = 26;
const SYMPTOMS_SHOWN = 6;
const POINTS_A_DAY = 5;

/** One page that she can hand to her doctor. */
export function cycleReport(name: string | null, standing: Standing): Buffer {
  const page = new PdfPage();
  page.text(MARGIN, 70, 'Cycle report', { size: 24, bold: true, color: ACCENT });
  page.text(MARGIN, 90, [name, spokenWithYear(standing.today)].filter(Boolean).join(' · '), {
    color: MUTED_TEXT,
  });

  drawSummary(page, standing);
  drawCycles(page, standing);
  drawSymptoms(page, standing);
  page.text(
    MARGIN,
    800,
    'Worked out by Ambrel from her own entries. Dates to come are estimates, not a diagnosis.',
    {
      size: 9,
      color: MUTED_TEXT,
    },
  );
  return toPdf([page]);
}

function drawSummary(page: PdfPage, { history, prediction }: Standing): void {
  const lengths = history.cycles
    .filter(({ status }) => status === CycleStatus.COMPLETED)
    .flatMap(({ length }) => length ?? []);
  const facts =
    lengths.length === 0
      ? [['Finished cycles', 'none yet']]
      : [
          ['Usual cycle', counted(history.cycleLength, 'day')],
          ['Shortest and longest', `${Math.min(...lengths)} and ${counted(Math.max(...lengths), 'day')}`],
          ['Usual period', counted(history.periodLength, 'day')],
        ];
  if (prediction) facts.push(['Next period', `around ${spoken(prediction.predictedStart)}`]);

  facts.forEach(([label, value], index) => {
    page.text(MARGIN, 125 + index * 18, label!, { color: MUTED_TEXT });
    page.text(MARGIN + 150, 125 + index * 18, value!, { bold: true });
  });
}

/** A bar for each cycle, its bleeding days in the darker colour. */
function drawCycles(page: PdfPage, { history, logs, today }: Standing): void {
  page.text(MARGIN, 225, 'Cycles', { size: 14, bold: true });
  const cycles = history.cycles.slice(-CYCLES_SHOWN).reverse();
  if (cycles.length === 0) page.text(MARGIN, CYCLES_TOP, 'No period is logged yet.', { color: MUTED_TEXT });

  cycles.forEach((cycle, index) => {
    const y = CYCLES_TOP + index * CYCLE_HEIGHT;
    const days = cycle.length ?? daysFrom(cycle.startDate, today) + 1;
    const width = Math.min(days * POINTS_A_DAY, 330);
    page.text(MARGIN, y, spokenWithYear(cycle.startDate), { size: 10 });
    page.box(MARGIN + 110, y - 10, width, 12, SOFT);
    page.box(MARGIN + 110, y - 10, bleedingDays(cycle, days, logs) * POINTS_A_DAY, 12, ACCENT);
    page.text(MARGIN + 118 + width, y, cycle.length ? String(days) : `day ${days}`, { size: 10, bold: true });
  });
}

function bleedingDays({ startDate }: Cycle, days: number, logs: DailyLog[]): number {
  const end = addToDay(startDate, days);
  return logs.filter((log) => log.bleedingIntensity && log.date >= startDate && log.date < end).length;
}

function drawSymptoms(page: PdfPage, { history, logs }: Standing): void {
  const counts = new Map<string, number>();
  for (const { type } of logs.flatMap(({ symptoms }) => symptoms))
    counts.set(type, (counts.get(type) ?? 0) + 1);
  const most = [...counts].sort((a, b) => b[1] - a[1]).slice(0, SYMPTOMS_SHOWN);
  if (most.length === 0) return;

  const top = CYCLES_TOP + Math.max(Math.min(history.cycles.length, CYCLES_SHOWN), 1) * CYCLE_HEIGHT + 25;
  page.text(MARGIN, top, 'Symptoms logged most', { size: 14, bold: true });
  most.forEach(([type, count], index) => {
    page.text(MARGIN, top + 23 + index * 18, plainName(type));
    page.text(MARGIN + 150, top + 23 + index * 18, `on ${counted(count, 'day')}`, { color: MUTED_TEXT });
  });
}
