import { CyclePhase, type TextKey } from '@ambrel/domain';

import { useToday } from '@/shell';
import { useFollowedPartners } from './useFollowedPartners';
import { usePartnerOverviewData } from './usePartnerOverviewData';

const TIPS = {
  [CyclePhase.MENSTRUAL]: 'today.supportTip.menstrual',
  [CyclePhase.FOLLICULAR]: 'today.supportTip.follicular',
  [CyclePhase.OVULATION]: 'today.supportTip.ovulation',
  [CyclePhase.LUTEAL]: 'today.supportTip.luteal',
} as const;

const TIP_NUMBERS = [1, 2, 3] as const;

/** One tip a day, for the phase of the first partner in his list. */
export function useSupportTip() {
  const today = useToday();
  const followed = useFollowedPartners();
  const partner = followed.cyclePartners[0];
  const { phase, isLoading } = usePartnerOverviewData({ partnershipId: partner?.id ?? '', today });
  return {
    tipKey: phase && pickSupportTipKey({ phase, dateISO: today }),
    isLoading: followed.isLoading || isLoading,
  };
}

/** The digits of the date choose, so that the tip stays for the day and changes with the next. */
export function pickSupportTipKey({ phase, dateISO }: { phase: CyclePhase; dateISO: string }): TextKey {
  const sum = [...dateISO].reduce((total, character) => total + character.charCodeAt(0), 0);
  return `${TIPS[phase]}.${TIP_NUMBERS[sum % TIP_NUMBERS.length]!}`;
}
