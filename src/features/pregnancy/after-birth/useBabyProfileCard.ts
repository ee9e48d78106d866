import { useBaby } from '@ambrel/api-client';
import { Gender } from '@ambrel/domain';
import { useState } from 'react';

import { useI18nContext } from '@/i18n';
import { useToday } from '@/shell';
import { babyAgeInDays } from './babyAge';

export function useBabyProfileCard() {
  const { t } = useI18nContext();
  const today = useToday();
  const { data: baby, isLoading } = useBaby();
  const [showEditSheet, setShowEditSheet] = useState(false);

  const days = baby ? babyAgeInDays(baby, today) : -1;
  const measures = [
    baby?.birthWeightG && t('today.babyWeight', { g: baby.birthWeightG }),
    baby?.birthLengthCm && t('today.babyLength', { cm: baby.birthLengthCm }),
  ];
  return {
    /** Undefined when the service could not say. Asking her to add the baby she has would replace its record. */
    hasBaby: baby === undefined ? undefined : baby !== null,
    name: baby?.name || t('today.babyDefault'),
    /** The age and the measures at birth, in words, as far as they are known. */
    details: [ageInWords(days, t), measures.filter(Boolean).join(' · ')].filter(Boolean),
    genderEmoji: EMOJIS.get(baby?.gender) ?? '👶',
    isLoading,
    showEditSheet,
    handleOpenEdit: () => setShowEditSheet(true),
    handleCloseEdit: () => setShowEditSheet(false),
  };
}

/** Newborns are counted in days. Nothing for a birth that lies ahead. */
function ageInWords(days: number, t: ReturnType<typeof useI18nContext>['t']): string {
  if (days < 0) return '';
  return days < 14
    ? t('today.babyAgeDays', { count: days })
    : t('today.babyAgeWeeks', { count: Math.floor(days / 7) });
}

const EMOJIS = new Map<Gender | undefined, string>([
  [Gender.MALE, '👦'],
  [Gender.FEMALE, '👧'],
]);
