import { standingOf } from '../cycles/standing';
import { routes } from '../http';
import { cycleReport } from './cycleReport';

export function reportRoutes() {
  return routes().get('/reports/cycle-summary', (call) =>
    call.body(new Uint8Array(cycleReport(call.var.account.displayName, standingOf(call))), 200, {
      'Content-Type': 'application/pdf',
    }),
  );
}
