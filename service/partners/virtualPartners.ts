/*
 * Keeps partners who exist only as a name in one user's records, and moves diary entries between
 * them and linked accounts. Merging replaces a virtual partner by a linked one; unmerging makes a
 * new virtual partner and ends the link. In both directions rewriteDiary changes the partner named
 * in the caller's own entries, and the other user's diary is left alone.
 */
import { randomUUID } from 'node:crypto';

import type { SexualActivityEntry, VirtualPartner } from '@ambrel/api-client';
import {
  createVirtualPartnerSchema,
  mergeVirtualPartnerSchema,
  PartnerStatus,
  PartnerType,
} from '@ambrel/domain';

import { dailyLogs } from '../daily-logs/dailyLogs';
import { body, own, refuse, routes, type Call } from '../http';
import { table } from '../store';
import { sideInPath, standingSides, toPartnership, unlink } from './partnerships';

export const virtualPartners = table<VirtualPartner>('virtual-partners');

export function virtualPartnerRoutes() {
  return routes()
    .post('/partners/virtual', async (call) =>
      call.json(addVirtualPartner(call, (await body(call, createVirtualPartnerSchema)).name), 201),
    )
    .delete('/partners/virtual/:id', (call) => {
      const isRemoved = own(call, virtualPartners).remove(call.req.param('id'));
      return isRemoved ? call.body(null, 204) : refuse(404, 'There is no such partner');
    })
    .post('/partners/merge-virtual', async (call) => {
      const { service, account } = call.var;
      const { virtualPartnerId, realPartnerId } = await body(call, mergeVirtualPartnerSchema);
      // The real partner is given by account id, not by the id of the link, and a pending link is
      // not enough.
      const side = standingSides(service, account.id).find(
        ({ partnerId, status }) => partnerId === realPartnerId && status === PartnerStatus.ACTIVE,
      );
      // The link is checked first, so the virtual partner is removed only if there is someone to
      // take over the entries.
      if (!side || !own(call, virtualPartners).remove(virtualPartnerId))
        refuse(404, 'There is no such partner');

      rewriteDiary(call, virtualPartnerId, { partnerId: realPartnerId, partnerType: PartnerType.LINKED });
      return call.json(toPartnership(service, side));
    })
    .post('/partners/:id/unmerge', (call) => {
      const { service, account } = call.var;
      const side = sideInPath(call);
      const { nickname, partnerDisplayName } = toPartnership(service, side);
      // Her own nickname for the partner goes first, then the display name, which is null if she
      // asked and nobody has confirmed yet.
      const virtual = addVirtualPartner(call, nickname ?? partnerDisplayName ?? 'Partner');
      // Covers all entries about this account, whether merged or written while linked. A virtual
      // partner merged earlier does not come back; the entries go to a new one with a new id.
      rewriteDiary(call, side.partnerId, { partnerId: virtual.id, partnerType: PartnerType.VIRTUAL });
      unlink(service, account.id, side);
      return call.json(virtual);
    });
}

function addVirtualPartner(call: Call, name: string): VirtualPartner {
  const id = randomUUID();
  return own(call, virtualPartners).put(id, { id, name });
}

/** What she wrote about one partner is about another from now on. */
function rewriteDiary(
  call: Call,
  partnerId: string,
  partner: Pick<SexualActivityEntry, 'partnerId' | 'partnerType'>,
): void {
  const logs = own(call, dailyLogs);
  for (const log of logs.list()) {
    // Days that do not mention the partner are not written again.
    if (!log.sexualActivities.some((entry) => entry.partnerId === partnerId)) continue;
    const sexualActivities = log.sexualActivities.map((entry) =>
      entry.partnerId === partnerId ? { ...entry, ...partner } : entry,
    );
    // Entries about others stay as they were, and a changed entry keeps everything but its
    // partner's id and type.
    logs.put(log.date, { ...log, sexualActivities });
  }
}
