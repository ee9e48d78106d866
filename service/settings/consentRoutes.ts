/*
 * Serves an account's consents over HTTP: status, acceptance and history, and for AI also
 * withdrawal. Each handler takes the service and the account id from the call itself, so a request
 * cannot name another owner, and leaves the rules on versions to the consents module.
 */
import { ConsentType } from '@ambrel/domain';

import { routes, type Call } from '../http';
import { acceptConsent, consentHistory, consentStatus, revokeConsent } from './consents';

const { PRIVACY_POLICY, AI_PROCESSING } = ConsentType;

export function consentRoutes() {
  return routes()
    .get('/gdpr/consent/status', (call) => call.json(consentStatus(...caller(call), PRIVACY_POLICY)))
    .post('/gdpr/consent/accept', (call) =>
      call.json({ version: acceptConsent(...caller(call), PRIVACY_POLICY) }),
    )
    .get('/gdpr/consent/history', (call) => call.json(consentHistory(...caller(call))))
    .get('/gdpr/ai-consent/status', (call) => call.json(consentStatus(...caller(call), AI_PROCESSING)))
    .post('/gdpr/ai-consent/accept', (call) =>
      call.json({ version: acceptConsent(...caller(call), AI_PROCESSING) }),
    )
    .delete('/gdpr/ai-consent', (call) => {
      revokeConsent(...caller(call), AI_PROCESSING);
      return call.body(null, 204);
    });
}

/**
 * A tuple, so that it can be spread into the first two parameters of the consent functions.
 */
const caller = ({ var: { service, account } }: Call) => [service, account.id] as const;
