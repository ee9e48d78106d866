/*
 * Answers one GET route with the texts of enum values in the asked locale, keyed without their
 * prefix.
 */
import { enumTranslationBundleQuerySchema, getDictionary } from '@ambrel/domain';

import { query, routes } from '../http';

const VERSION = 1;
const PREFIX = 'enum.';

/** Labels of enum values. The sign-in screens ask for them too. */
export function labelRoutes() {
  return routes().get('/translations/enum', (call) => {
    const { locale, version } = query(call, enumTranslationBundleQuerySchema);
    // A caller that already holds version 1 or above gets no texts, so changed texts reach it
    // after VERSION is raised.
    if (version >= VERSION) return call.json({ updated: false, version: VERSION, translations: {} });

    const labels = Object.entries(getDictionary(locale)).filter(([key]) => key.startsWith(PREFIX));
    const translations = Object.fromEntries(labels.map(([key, text]) => [key.slice(PREFIX.length), text]));
    return call.json({ updated: true, version: VERSION, translations });
  });
}
