/*
 * Answers with one insight: the caller's own if there is one, otherwise news of a partner,
 * otherwise null.
 */
import { standingOf } from '../cycles/standing';
import { routes } from '../http';
import { isLeftInPeace, latestInsight } from './insightRules';
import { partnerInsight } from './partnerInsight';

export function insightRoutes() {
  return routes().get('/ai/insights/latest', (call) => {
    const standing = standingOf(call);
    // Null from `latestInsight` can also mean that she is left in peace, and then a partner's news
    // must not fill the gap.
    return call.json(latestInsight(standing) ?? (isLeftInPeace(standing) ? null : partnerInsight(call)));
  });
}
