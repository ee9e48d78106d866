import { PartnerStatus, type TextKey } from '@ambrel/domain';

/** How a link stands. Only a pending one has a text of its own; the others borrow what the settings say of other links. */
export const PARTNER_STATUS_TEXTS: Record<PartnerStatus, TextKey> = {
  [PartnerStatus.PENDING]: 'me.partners.pending',
  [PartnerStatus.ACTIVE]: 'profile.healthConnected',
  [PartnerStatus.REJECTED]: 'profile.telegramNotLinked',
  [PartnerStatus.UNLINKED]: 'profile.telegramNotLinked',
};
