import { useLogOptions } from '@ambrel/api-client';
import { type EnumKey, type LogOptionCategory, MoodType, StressTag, SymptomType } from '@ambrel/domain';

import { useEnumTranslation } from '@/i18n';

type Category = Exclude<LogOptionCategory, LogOptionCategory.SEXUAL_ACTIVITY>;

/** What the log offers until the service has answered, and where the translations of it stand. */
const BUILT_IN: Record<Category, { labels: string; slugs: string[] }> = {
  SYMPTOM: { labels: 'symptom', slugs: Object.values(SymptomType) },
  MOOD: { labels: 'mood', slugs: Object.values(MoodType) },
  STRESS: { labels: 'stress', slugs: Object.values(StressTag) },
};

export interface LogChoice {
  slug: string;
  label: string;
  isCustom: boolean;
}

/** The choices of a category, built-in and her own, and the label of any slug that a day may hold. */
export function useLogChoices(category: Category) {
  const { te } = useEnumTranslation();
  const { data: options } = useLogOptions({ category });
  const { labels, slugs } = BUILT_IN[category];

  const builtIn = (slug: string): LogChoice => {
    const key = `${labels}.${slug}` as EnumKey; // or one that is newer than this app, or deleted
    return { slug, label: te(key), isCustom: false };
  };
  const choices = options
    ? options.map(({ slug, name, isDefault }) =>
        isDefault ? builtIn(slug) : { slug, label: name, isCustom: true },
      )
    : slugs.map(builtIn);

  const labelOf = (slug: string): string =>
    choices.find((choice) => choice.slug === slug)?.label ?? builtIn(slug).label;

  return { choices, labelOf };
}
