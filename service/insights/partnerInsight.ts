/*
 * Says in a few words how a linked partner is today. The caller's partnerships are tried in turn
 * until one yields a text. For each of them the partner's calendar day is read, cut down to what
 * she shows this caller, and only then put into words next to her name.
 */
import type { CalendarDay, Insight } from '@ambrel/api-client';
import { CyclePhase, isEstimate } from '@ambrel/domain';

import { findAccount } from '../accounts/accounts';
import { calendarOf } from '../cycles/cycleRecords';
import { today, type Call } from '../http';
import { scopeShownTo, standingSides, type PartnerSide } from '../partners/partnerships';
import { sharedDay } from '../partners/sharedView';

const HELPS: Record<CyclePhase, string> = {
  [CyclePhase.MENSTRUAL]: 'Warmth, rest and a chore less on her list are welcome now.',
  [CyclePhase.FOLLICULAR]: 'Energy often returns in these days. A good time for plans together.',
  [CyclePhase.OVULATION]: 'Many women feel strong and outgoing now. Go out together, if you both like.',
  [CyclePhase.LUTEAL]: 'She may need more sleep and more patience. Ask her what would do her good.',
};

/** For someone who keeps no diary: how a linked partner is, as far as she shares it. */
export function partnerInsight(call: Call): Insight | null {
  for (const side of standingSides(call.var.service, call.var.account.id)) {
    const content = newsOf(side, call);
    if (content) return { triggerType: 'PARTNER_PHASE_CHANGE', content };
  }
  return null;
}

function newsOf(side: PartnerSide, call: Call): string | undefined {
  const { displayName } = findAccount(call.var.service, side.partnerId) ?? {};
  // The nickname goes before the name from her account. Both can hold any text, so they are
  // escaped before they enter the Markdown below.
  const name = plainMarkdown(side.nickname ?? displayName ?? 'Your partner');
  const day = sharedToday(side, call);
  if (day?.pregnancyWeek) return `**${name}** is in week **${day.pregnancyWeek}** of her pregnancy.`;
  // With neither a pregnancy week nor a day of the cycle to tell, undefined makes `partnerInsight`
  // go on to the next partner.
  if (!day?.dayOfCycle) return undefined;
  const where = `**${name}** is on day **${day.dayOfCycle}** of her cycle`;
  if (!day.phase) return `${where}.`;
  return `${where}, ${isEstimate(day.confidence) ? 'probably ' : ''}in the ${day.phase.toLowerCase()} phase. ${HELPS[day.phase]}`;
}

/** A name is a name: its marks neither format anything nor lead anywhere. */
const plainMarkdown = (text: string): string => text.replace(/[\\`*_{}[\]()#+\-.!>~|]/g, '\\$&');

function sharedToday(side: PartnerSide, call: Call): CalendarDay | undefined {
  const { service } = call.var;
  // The day is that of the caller's time zone, not the partner's, and it serves as both ends of
  // the range, so one day is asked for.
  const date = today(call);
  const [day] = calendarOf(
    { service, owner: side.partnerId, today: date, isShared: true },
    { startDate: date, endDate: date },
  );
  // The day as it comes from the calendar must not be returned itself: `sharedDay` limits it to
  // the scope shown to this side.
  return day && sharedDay(day, scopeShownTo(service, side), date);
}
