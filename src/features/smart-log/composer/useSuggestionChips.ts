/*
 * Picks the chips above the input: suggestions from the service come first, then our own by
 * progress of the talk, then by role.
 */
import { useI18nContext } from '@/i18n';
import { useRole } from '@/session';

export interface SuggestionChip {
  label: string;
  /** What is sent. */
  message: string;
  /** Of our own chips alone: what the assistant asks in return. Nothing is sent then. */
  prompt?: string;
}

const GOING_ON = ['tellMore', 'logSymptoms', 'logMood', 'watchFor'] as const;
const FOR_HIM = ['logToday', 'howIsPartner', 'logStress', 'partnerInsights'] as const;
const FOR_HER = ['logToday', 'tookPill', 'periodStarted', 'howAmIDoing', 'cycleInsights'] as const;

export function useSuggestionChips(hasMessages: boolean, serverSuggestions?: string[]): SuggestionChip[] {
  const { t } = useI18nContext();
  const { isMale } = useRole();
  // An empty list counts as none and falls through to our own chips.
  if (serverSuggestions?.length) return serverSuggestions.map((text) => ({ label: text, message: text }));

  const names = hasMessages ? GOING_ON : isMale ? FOR_HIM : FOR_HER;
  return names.map((name) => {
    // Each name needs a text under both smartLog.chip and smartLog.prompt.
    const label = t(`smartLog.chip.${name}`);
    return { label, message: label, prompt: t(`smartLog.prompt.${name}`) };
  });
}
