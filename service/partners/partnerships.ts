import { randomUUID } from 'node:crypto';

import type { Partnership } from '@ambrel/api-client';
import {
  DEFAULT_SHARING_SCOPE,
  FeatureKey,
  getZodiacSign,
  PartnerStatus,
  sharingScopeSchema,
  type SharingScope,
} from '@ambrel/domain';

import { findAccount } from '../accounts/accounts';
import { personalities } from '../esoteric/personalityTest';
import { own, refuse, type Call } from '../http';
import { usesFeature } from '../settings/preferences';
import type { Service } from '../types';
import { table } from '../store';
import { renewInviteCode } from './inviteCodes';

/** One side of a link: what this user calls the partner, and lets the partner see. Both sides bear the same id. */
export interface PartnerSide {
  id: string;
  partnerId: string;
  status: PartnerStatus;
  nickname: string | null;
  sharingScope: SharingScope;
  linkedAt: string | null;
  canConfirm: boolean;
}

export const partnerSides = table<PartnerSide>('partnerships');

export const standingSides = (service: Service, owner: string): PartnerSide[] =>
  service.store
    .rows(partnerSides, owner)
    .list()
    .filter((side) => isStanding(service, side));

/** A link ends when one of the two ends it, or deletes the account. */
const isStanding = (service: Service, side: PartnerSide): boolean =>
  side.status !== PartnerStatus.UNLINKED && otherSide(service, side) !== undefined;

export const otherSide = ({ store }: Service, { id, partnerId }: PartnerSide): PartnerSide | undefined =>
  store.rows(partnerSides, partnerId).get(id);

const NOTHING: SharingScope = sharingScopeSchema.parse({});

/** What this side is shown of the partner: nothing before both have agreed, nor while the partner has sharing off. */
export function scopeShownTo(service: Service, side: PartnerSide): SharingScope {
  const isShared =
    side.status === PartnerStatus.ACTIVE && usesFeature(service, side.partnerId, FeatureKey.PARTNERS);
  return (isShared && otherSide(service, side)?.sharingScope) || NOTHING;
}

/** The link that the path names. Whoever was part of it learns that it has ended; nobody else learns anything. */
export function sideInPath(call: Call): PartnerSide {
  const side =
    own(call, partnerSides).get(call.req.param('id') ?? '') ?? refuse(404, 'There is no such partner');
  return isStanding(call.var.service, side) ? side : refuse(403, 'You are no longer linked');
}

export const linkBetween = (service: Service, owner: string, partner: string): PartnerSide | undefined =>
  standingSides(service, owner).find(({ partnerId }) => partnerId === partner);

/** Asks for a link, which the other user may confirm. */
export function askForLink({ store }: Service, asking: string, asked: string): PartnerSide {
  const link = {
    id: randomUUID(),
    status: PartnerStatus.PENDING,
    nickname: null,
    sharingScope: DEFAULT_SHARING_SCOPE,
    linkedAt: null,
  };
  store.rows(partnerSides, asked).put(link.id, { ...link, partnerId: asking, canConfirm: true });
  return store.rows(partnerSides, asking).put(link.id, { ...link, partnerId: asked, canConfirm: false });
}

export const activate = (service: Service, owner: string, side: PartnerSide): PartnerSide =>
  changeBoth(service, owner, side, {
    status: PartnerStatus.ACTIVE,
    linkedAt: side.linkedAt ?? service.now().toISOString(),
    canConfirm: false,
  });

/** Whoever was linked knows the other's invite code. It ends with the link, so that nobody comes back unasked. */
export function unlink(service: Service, owner: string, side: PartnerSide): void {
  changeBoth(service, owner, side, { status: PartnerStatus.UNLINKED, canConfirm: false });
  if (side.status !== PartnerStatus.ACTIVE) return;
  renewInviteCode(service, owner);
  renewInviteCode(service, side.partnerId);
}

function changeBoth(service: Service, owner: string, side: PartnerSide, change: Partial<PartnerSide>) {
  const theirs = otherSide(service, side);
  if (theirs) service.store.rows(partnerSides, side.partnerId).put(side.id, { ...theirs, ...change });
  return service.store.rows(partnerSides, owner).put(side.id, { ...side, ...change });
}

/** Who asks shows a name and a face. The rest is told once both are linked, and to whoever is shown anything at all. */
export function toPartnership(service: Service, side: PartnerSide): Partnership {
  const partner = findAccount(service, side.partnerId)!;
  const isLinked = side.status === PartnerStatus.ACTIVE;
  const isKnown = isLinked || side.canConfirm;
  const scope = scopeShownTo(service, side);
  const isShownAnything = Object.values(scope).some(Boolean);
  const personality = service.store.rows(personalities, partner.id).get('current');
  const birthDate = (isShownAnything && partner.birthDate?.slice(0, 10)) || null;
  return {
    ...side,
    partnerEmail: partner.email,
    partnerDisplayName: isKnown ? partner.displayName : null,
    partnerAvatarUrl: isKnown ? partner.avatarUrl : null,
    partnerGravatarUrl: isKnown ? partner.gravatarUrl : null,
    partnerGender: isLinked ? partner.gender : null,
    partnerGoal: scope.pregnancy ? partner.goal : null, // the goal tells of a pregnancy, too
    partnerMbtiType: isShownAnything ? (personality?.type ?? null) : null,
    partnerBirthDate: birthDate,
    partnerZodiacSign: birthDate && getZodiacSign(new Date(birthDate)),
  };
}
