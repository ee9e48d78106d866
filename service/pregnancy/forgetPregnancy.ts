import { daysFrom } from '@ambrel/domain';

import { callersCycles, historyOf } from '../cycles/cycleRecords';
import { own, today, type Call } from '../http';
import { withdrawPregnancyNews } from '../inbox/inbox';
import { pictures } from '../pictures/pictures';
import type { Table } from '../store';
import { bumpPhotos } from './bumpPhotoRoutes';
import { checklistTicks } from './checklistRoutes';
import { contractionSessions } from './contractionRoutes';
import { kickSessions } from './kickRoutes';
import { currentPregnancy, firstDay, pregnancies, type OfPregnancy } from './pregnancies';

const PREGNANCY_TABLES: Table<OfPregnancy>[] = [
  bumpPhotos,
  checklistTicks,
  contractionSessions,
  kickSessions,
];

/**
 * She has chosen another goal. If her period should have come by then, it isn't due any more on the day that it was: the
 * pregnancy counts as ended today, and nothing else of it stays.
 */
export function leavePregnancy(call: Call): void {
  const pregnancy = currentPregnancy(call);
  forgetPregnancy(call);
  if (!pregnancy) return;

  const endedOn = today(call);
  const { cycleLength } = historyOf(callersCycles(call));
  if (daysFrom(firstDay(pregnancy), endedOn) >= cycleLength)
    own(call, pregnancies).put(pregnancy.id, { ...pregnancy, endedOn });
}

/** Removes the current pregnancy with all that belongs to it. Earlier ones stay. */
export function forgetPregnancy(call: Call): void {
  const pregnancy = currentPregnancy(call);
  if (!pregnancy) return;

  own(call, pregnancies).remove(pregnancy.id);
  withdrawPregnancyNews(call.var.service, call.var.account.id);
  for (const records of PREGNANCY_TABLES) {
    const rows = own(call, records);
    for (const { id, pregnancyId } of rows.list()) {
      if (pregnancyId !== pregnancy.id) continue;
      rows.remove(id);
      own(call, pictures).remove(id);
    }
  }
}
