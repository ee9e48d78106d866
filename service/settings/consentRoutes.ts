import { own, routes, type Call } from '../http';
import { table } from '../store';
import { appState } from './appState';

type ConsentKind = 'PRIVACY_POLICY' | 'AI_PROCESSING';

interface Consent {
  policyVersion: string;
  acceptedAt: string;
  revokedAt: string | null;
}

export const consents = table<Consent>('consents');

export function consentRoutes() {
  return routes()
    .get('/gdpr/consent/status', (call) => call.json(statusOf(call, 'PRIVACY_POLICY')))
    .get('/gdpr/ai-consent/status', (call) => call.json(statusOf(call, 'AI_PROCESSING')));
}

/** Consent holds for the version that was accepted. */
function statusOf(call: Call, kind: ConsentKind) {
  const currentVersion = appState(call.var.service).consentVersion;
  const consent = own(call, consents).get(kind);
  return { hasConsent: consent?.policyVersion === currentVersion && !consent.revokedAt, currentVersion };
}
