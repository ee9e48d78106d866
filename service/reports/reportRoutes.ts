/*
 * Answers a request for the cycle summary with a PDF, built anew from the caller's standing,
 * display name and own symptom names.
 */
import { detectLocale, LogOptionCategory } from '@ambrel/domain';

import { standingOf } from '../cycles/standing';
import { routes } from '../http';
import { optionsOf } from '../log-form/logOptionRoutes';
import { cycleReport } from './cycleReport';

export function reportRoutes() {
  return routes().get('/reports/cycle-summary', async (call) => {
    // The language comes from the query, not from the account. Symptom names are keyed by slug,
    // which the report looks up by symptom type.
    const report = cycleReport(standingOf(call), {
      name: call.var.account.displayName,
      locale: detectLocale(call.req.query('locale')),
      symptomNames: new Map(optionsOf(call, LogOptionCategory.SYMPTOM).map(({ slug, name }) => [slug, name])),
    });
    const { toPdf } = await import('./CycleReportPage'); // a large library, and only here
    return call.body(new Uint8Array(await toPdf(report)), 200, { 'Content-Type': 'application/pdf' });
  });
}
