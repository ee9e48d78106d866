/*
 * Keeps each owner's consents as rows that are marked when withdrawn, not removed. Status is
 * worked out from the history on each call, so a new consent version in the app state ends
 * hasConsent without touching a row.
 */
import type { ConsentRecord, ConsentStatus } from '@ambrel/api-client';
import type { ConsentType } from '@ambrel/domain';

import type { Service } from '../types';
import { table } from '../store';
import { appState } from './appState';

const consents = table<ConsentRecord>('consents');

/** Every consent that she ever gave, the newest first. */
export const consentHistory = ({ store }: Service, owner: string): ConsentRecord[] =>
  store
    .rows(consents, owner)
    .list()
    .sort((a, b) => b.acceptedAt.localeCompare(a.acceptedAt));

/** Consent holds for the version that was accepted, until it is withdrawn. */
export function consentStatus(service: Service, owner: string, type: ConsentType): ConsentStatus {
  const currentVersion = appState(service).consentVersion;
  const isInForce = (consent: ConsentRecord) =>
    consent.type === type && consent.policyVersion === currentVersion && consent.revokedAt === null;
  return { hasConsent: consentHistory(service, owner).some(isInForce), currentVersion };
}

export function acceptConsent(
  service: Service,
  owner: string,
  type: ConsentType,
  at = service.now(),
): string {
  const { hasConsent, currentVersion } = consentStatus(service, owner, type);
  // Accepting twice adds no second row. After a withdrawal or a new version nothing is in force,
  // and a new row is written.
  if (!hasConsent) {
    const acceptedAt = at.toISOString();
    const consent = { type, policyVersion: currentVersion, acceptedAt, revokedAt: null };
    service.store.rows(consents, owner).put(`${type} ${acceptedAt}`, consent);
  }
  return currentVersion;
}

export function revokeConsent(service: Service, owner: string, type: ConsentType, at = service.now()): void {
  for (const consent of consentHistory(service, owner)) {
    // The version is not compared, so consents to older versions are withdrawn too. Those already
    // withdrawn keep their first date.
    if (consent.type !== type || consent.revokedAt) continue;
    const revoked = { ...consent, revokedAt: at.toISOString() };
    // The key must be built as in acceptConsent, or the withdrawal would land in another row and
    // the accepted one would stay in force.
    service.store.rows(consents, owner).put(`${type} ${consent.acceptedAt}`, revoked);
  }
}
