import { standingOf } from '../cycles/standing';
import { routes } from '../http';
import { latestInsight } from './insightRules';
import { partnerInsight } from './partnerInsight';

export function insightRoutes() {
  return routes().get('/ai/insights/latest', (call) =>
    call.json(latestInsight(standingOf(call)) ?? partnerInsight(call)),
  );
}
