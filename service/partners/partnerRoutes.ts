/*
 * Serves the endpoints by which two accounts find each other, link, set what they call and show
 * one another, and part. A link starts either with an invite code, which makes it active at once,
 * or with an email address, which leaves it pending until the other user confirms. Both ways end
 * in confirm, which tells the partner and activates both sides. What is sent back about a link
 * passes through toPartnership, which decides what the caller may know of the other user.
 */
import {
  acceptInviteSchema,
  addPartnerSchema,
  NotificationType,
  PartnerStatus,
  sharingScopeSchema,
  updateNicknameSchema,
} from '@ambrel/domain';

import { findAccountByEmail, type Account } from '../accounts/accounts';
import { body, own, refuse, routes, type Call } from '../http';
import { notify } from '../inbox/inbox';
import { inviteCodeOf, renewInviteCode, whoInvitesWith } from './inviteCodes';
import {
  activate,
  askForLink,
  linkBetween,
  partnerSides,
  sideInPath,
  standingSides,
  toPartnership,
  unlink,
  type PartnerSide,
} from './partnerships';
import { virtualPartners } from './virtualPartners';

/**
 * The fixed path of the invite code stands ahead of '/partners/:id', whose pattern would match it
 * too.
 */
export function partnerRoutes() {
  return routes()
    .get('/partners', (call) => {
      const { service, account } = call.var;
      // Pending links are listed as well; ended ones, and those whose other side is gone, are left
      // out.
      const partners = standingSides(service, account.id).map((side) => toPartnership(service, side));
      return call.json({ partners, virtualPartners: own(call, virtualPartners).list() });
    })
    .get('/partners/invite-code', answerCode)
    .post('/partners/invite', answerCode)
    .post('/partners/invite-code/regenerate', (call) => {
      // The new code takes the place of the old one, which finds nobody from then on.
      renewInviteCode(call.var.service, call.var.account.id);
      return answerCode(call);
    })
    .post('/partners/accept-invite', async (call) => {
      const { service, account } = call.var;
      const { code } = await body(call, acceptInviteSchema);
      const inviter = whoInvitesWith(service, code) ?? refuse(404, 'There is no such invite');
      // Has to come before a link is made: both sides share one id, so within a single account the
      // second would overwrite the first.
      if (inviter === account.id) refuse(400, 'This is your own invite');
      // A standing link is used again, so a pending request becomes active and no second link
      // arises. This holds even for the one who asked, because having the inviter's code stands in
      // for their confirmation.
      const side = linkBetween(service, account.id, inviter) ?? askForLink(service, account.id, inviter);
      return answer(call, confirm(call, side));
    })
    .post('/partners/add', async (call) => {
      const { service, account } = call.var;
      const { email } = await body(call, addPartnerSchema);
      const asked = findAccountByEmail(service, email) ?? refuse(404, 'Nobody has that address');
      if (asked.id === account.id) refuse(400, 'This is your own address');

      // Finds a request from either of the two, so asking again makes neither a second link nor a
      // second notice. An ended link is not found, and a new request gets a new id.
      const standing = linkBetween(service, account.id, asked.id);
      if (standing) return answer(call, standing); // whoever was asked first still has to confirm
      notify(service, asked.id, {
        type: NotificationType.PARTNER_INVITE,
        title: `${nameOf(account)} would like to link with you`,
      });
      return answer(call, askForLink(service, account.id, asked.id));
    })
    .put('/partners/:id/confirm', (call) => {
      const side = sideInPath(call);
      // True on the side of whoever was asked, and cleared by activation, so confirming a second
      // time is refused.
      if (!side.canConfirm) refuse(403, 'Only who was asked can confirm');
      return answer(call, confirm(call, side));
    })
    .patch('/partners/:id/nickname', async (call) => change(call, await body(call, updateNicknameSchema)))
    .patch('/partners/:id/sharing', async (call) =>
      change(call, { sharingScope: await body(call, sharingScopeSchema) }),
    )
    .get('/partners/:id', (call) => answer(call, sideInPath(call)))
    .delete('/partners/:id', (call) => {
      // Works on a pending link too, which lets either user withdraw or decline a request.
      unlink(call.var.service, call.var.account.id, sideInPath(call));
      return call.body(null, 204);
    });
}

const answerCode = (call: Call) => call.json({ code: inviteCodeOf(call.var.service, call.var.account.id) });

const answer = (call: Call, side: PartnerSide) => call.json(toPartnership(call.var.service, side));

/**
 * Returns an active link untouched, so that accepting a code twice sends one notice. Otherwise the
 * notice goes to the partner, and the caller's updated side is returned.
 */
function confirm(call: Call, side: PartnerSide): PartnerSide {
  const { service, account } = call.var;
  if (side.status === PartnerStatus.ACTIVE) return side;
  notify(service, side.partnerId, {
    type: NotificationType.PARTNER_UPDATE,
    title: `You are linked with ${nameOf(account)}`,
    body: 'You choose what your partner sees.',
  });
  return activate(service, account.id, side);
}

const nameOf = ({ displayName }: Account): string => displayName ?? 'Someone';

/**
 * Writes the caller's side alone, since nickname and scope belong to one user. Each field given
 * replaces the old value whole. A scope chosen while the link is pending survives activation,
 * which leaves it alone.
 */
function change(call: Call, fields: Partial<PartnerSide>) {
  const side = sideInPath(call);
  return answer(call, own(call, partnerSides).put(side.id, { ...side, ...fields }));
}
