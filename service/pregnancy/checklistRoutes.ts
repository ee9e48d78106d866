/*
 * Shows the fixed list of pregnancy tasks with the caller's ticks and lets her set or clear one.
 * The tasks come from the domain package and only ticks are stored, so an open task is simply one
 * without a row. Post and delete both find their row through tickOf, and checklist joins the ticks
 * back to the tasks by itemId.
 */
import type { ChecklistItemStatus, PregnancyChecklist } from '@ambrel/api-client';
import { daysFrom, PREGNANCY_CHECKLIST_ITEMS, pregnancyProgress, t } from '@ambrel/domain';

import { calendarDay, own, refuse, routes, today, type Call } from '../http';
import { table } from '../store';
import { currentPregnancy, latestPregnancyId, ofLatestPregnancy, type OfPregnancy } from './pregnancies';

interface ChecklistTick extends OfPregnancy {
  itemId: string;
  completedAt: string;
}

export const checklistTicks = table<ChecklistTick>('checklist-ticks');

export function checklistRoutes() {
  return routes()
    .get('/pregnancy/checklist', (call) => call.json(checklist(call)))
    .post('/pregnancy/checklist/:id', (call) => {
      const tick = tickOf(call);
      const completedAt = call.var.service.now().toISOString();
      // Ticking again keeps the first completedAt, so a repeated request doesn't make a task done
      // yesterday look like one of today's.
      if (!own(call, checklistTicks).get(tick.id)) {
        own(call, checklistTicks).put(tick.id, { ...tick, completedAt });
      }
      return call.body(null, 204);
    })
    .delete('/pregnancy/checklist/:id', (call) => {
      own(call, checklistTicks).remove(tickOf(call).id);
      return call.body(null, 204);
    });
}

function tickOf(call: Call): Omit<ChecklistTick, 'completedAt'> {
  const item = PREGNANCY_CHECKLIST_ITEMS.find(({ id }) => id === call.req.param('id'));
  const { id: itemId } = item ?? refuse(404, 'There is no such task');
  const pregnancyId = latestPregnancyId(call);
  // Built from both ids, so a task has at most one tick in a pregnancy, and delete reaches it
  // without a search.
  return { id: `${pregnancyId}/${itemId}`, itemId, pregnancyId };
}

function checklist(call: Call): PregnancyChecklist {
  const pregnancy = currentPregnancy(call);
  const ticks = new Map(ofLatestPregnancy(call, checklistTicks).map((tick) => [tick.itemId, tick]));
  const items = PREGNANCY_CHECKLIST_ITEMS.map(({ id, titleKey }): ChecklistItemStatus => {
    const completedAt = ticks.get(id)?.completedAt ?? null;
    const label = t(call.req.header('Accept-Language') ?? 'en', titleKey);
    return { id, label, completed: completedAt !== null, completedAt };
  });
  // The week is 0 when no pregnancy is running, while the ticks of the last one still show.
  return {
    week: pregnancy ? pregnancyProgress(daysFrom(today(call), pregnancy.dueDate)).currentWeek : 0,
    items: withPastTasksLast(call, items),
    completedCount: ticks.size,
    totalCount: items.length,
  };
}

/** A card shows the first few tasks. What was done before today makes room; what she ticks now stays in its place. */
function withPastTasksLast(call: Call, items: ChecklistItemStatus[]): ChecklistItemStatus[] {
  // Compares calendar days, not hours: a task ticked late yesterday is past this morning, and one
  // ticked this morning isn't until tomorrow.
  const isPast = ({ completedAt }: ChecklistItemStatus) =>
    completedAt !== null && calendarDay(call)(new Date(completedAt)) < today(call);
  // Two filters rather than a sort by date, so both groups keep the order of the task list.
  return [...items.filter((item) => !isPast(item)), ...items.filter(isPast)];
}
