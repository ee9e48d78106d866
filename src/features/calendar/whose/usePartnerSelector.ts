import {
  couldNotLoad,
  partnerNameOf,
  usePartners,
  usePreferences,
  type PartnerList,
} from '@ambrel/api-client';
import { PartnerStatus, UserGoal } from '@ambrel/domain';
import { useState } from 'react';

import { useRememberedPartner } from '@/features/partners';
import { useI18nContext } from '@/i18n';
import { useRole } from '@/session';

export interface PartnerOption {
  /** "own", or the id of a partnership or of a virtual partner. */
  id: string;
  label: string;
  isVirtual: boolean;
  isPregnant: boolean;
}

/** Whose calendar is shown. Without an id it is her own. */
export interface PartnerChoice {
  partnerId?: string;
  isVirtual: boolean;
  isPregnant: boolean;
}

const OWN = 'own';

/**
 * A woman begins on her own calendar, a man on the one that he looked at last. What was chosen is held against every
 * list that arrives later: when a link has ended, its calendar can't be shown any more.
 */
export function usePartnerSelector() {
  const { t } = useI18nContext();
  const { isMale, isPregnant } = useRole();
  const asked = usePartners();
  const list = asked.data;
  const { data: preferences } = usePreferences();
  const [picked, setPicked] = useState<PartnerOption | null>(null);
  const remembered = useRememberedPartner('calendar:lastPartnerId', { isWanted: isMale });

  const hasOwn = !isMale || preferences?.showOwnCalendar === true;
  const ownLabel = isMale ? t('calendar.myCalendar') : 'My cycle'; // the catalogs have no text for hers
  const own: PartnerOption = {
    id: OWN,
    label: ownLabel,
    isVirtual: false,
    isPregnant: isPregnant && !isMale,
  };
  const partners = partnersOf(list, isMale, t('partners.unnamed'));
  const options = hasOwn ? [own, ...partners] : partners;

  const find = (id?: string | null) => options.find((option) => option.id === id);
  const first = isMale ? (partners[0] ?? find(OWN)) : own;
  // While there is no list, what she has picked stands; a list that lacks it sends her home.
  const selected = (list ? find(picked?.id) : picked) ?? find(isMale ? remembered.id : OWN) ?? first ?? null;

  const selectOption = (id: string) => {
    setPicked(find(id) ?? null);
    if (isMale && id !== OWN) remembered.remember(id);
  };

  return {
    options,
    selected,
    choice: choiceOf(selected),
    /** A man sees a partner's month first, and which is still open. Once the list has failed, he has his own. */
    isOpen: isMale && !selected && asked.isLoading && asked.errorUpdateCount === 0,
    selectOption,
    isMale,
    isLoading: asked.isLoading,
    hasFailed: couldNotLoad(asked),
    refetch: () => void asked.refetch(),
    shouldShow: isMale || partners.length > 0,
    showMaleEmptyState: isMale && !hasOwn && partners.length === 0,
  };
}

const choiceOf = (option: PartnerOption | null): PartnerChoice =>
  option && option.id !== OWN
    ? { partnerId: option.id, isVirtual: option.isVirtual, isPregnant: option.isPregnant }
    : { isVirtual: false, isPregnant: option?.isPregnant === true };

/** A woman is offered no virtual partner: there is nothing of theirs to see. */
function partnersOf(list: PartnerList | undefined, isMale: boolean, unnamed: string): PartnerOption[] {
  const linked = (list?.partners ?? []).filter(({ status }) => status === PartnerStatus.ACTIVE);
  const virtual = isMale ? (list?.virtualPartners ?? []) : [];
  return [
    ...linked.map((partner) => ({
      id: partner.id,
      label: partnerNameOf(partner) ?? unnamed,
      isVirtual: false,
      isPregnant: partner.partnerGoal === UserGoal.PREGNANT,
    })),
    ...virtual.map(({ id, name }) => ({ id, label: name, isVirtual: true, isPregnant: false })),
  ];
}
