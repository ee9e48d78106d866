import type { ArticleCitation } from '@ambrel/api-client';

/** An article as its author wrote it. */
export interface Writing {
  slug: string;
  tags: string[];
  publishedOn: string;
  sources: Source[];
  /** By language. Where one is missing, the English text stands in. */
  texts: { en: Text; [locale: string]: Text };
  hasPicture?: false;
}

export interface Text {
  title: string;
  description: string;
  /** Markdown. */
  content: string;
}

const BODIES = {
  ACOG: {
    title: "Women's health: answers from the experts",
    publication: 'American College of Obstetricians and Gynecologists',
    url: 'https://www.acog.org/womens-health',
  },
  NHS: {
    title: 'Health A to Z',
    publication: 'National Health Service, United Kingdom',
    url: 'https://www.nhs.uk/conditions/',
  },
  NHS_PREGNANCY: {
    title: 'Pregnancy, week by week',
    publication: 'National Health Service, United Kingdom',
    url: 'https://www.nhs.uk/pregnancy/',
  },
  OWH: {
    title: 'The menstrual cycle',
    publication: "Office on Women's Health, United States",
    url: 'https://www.womenshealth.gov/menstrual-cycle',
  },
  WHO: {
    title: 'Fact sheets',
    publication: 'World Health Organization',
    url: 'https://www.who.int/news-room/fact-sheets',
  },
} satisfies Record<string, Omit<ArticleCitation, 'id'>>;

export type Source = keyof typeof BODIES;

export const citation = (source: Source): ArticleCitation => ({ id: source, ...BODIES[source] });
