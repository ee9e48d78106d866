import { PartnerStatus, type TextKey } from '@ambrel/domain';

import type { I18nContextValue } from '@/i18n';

/** Only a pending link has a text of its own; the others borrow what the settings say of other links. */
const TEXTS: Record<PartnerStatus, TextKey> = {
  [PartnerStatus.PENDING]: 'me.partners.pending',
  [PartnerStatus.ACTIVE]: 'profile.healthConnected',
  [PartnerStatus.REJECTED]: 'profile.telegramNotLinked',
  [PartnerStatus.UNLINKED]: 'profile.telegramNotLinked',
};

/** How a link stands. A status that is newer than this version reads in words. */
export const formatPartnerStatus = (status: PartnerStatus, t: I18nContextValue['t']): string =>
  t(TEXTS[status] ?? status);
