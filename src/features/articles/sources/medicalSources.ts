/**
 * Holds the fixed list of medical references and the shape of an entry. The order here is the
 * order on screen, and a new entry needs no other change to appear there.
 */
export interface MedicalSource {
  publisher: string;
  /**
   * Shown as it stands, without passing through the translations.
   */
  title: string;
  /**
   * Opened when the row is tapped and also used as its React key, so it must be unique in the
   * list.
   */
  url: string;
}

/** Pages of public health bodies, in the words of these. */
export const MEDICAL_SOURCES: MedicalSource[] = [
  {
    publisher: 'ACOG (American College of Obstetricians and Gynecologists)',
    title: 'Fertility Awareness-Based Methods of Family Planning',
    url: 'https://www.acog.org/womens-health/faqs/fertility-awareness-based-methods-of-family-planning',
  },
  {
    publisher: 'NICHD, U.S. National Institutes of Health',
    title: 'Menstruation and Menstrual Problems',
    url: 'https://www.nichd.nih.gov/health/topics/menstruation',
  },
  {
    publisher: 'NHS (UK National Health Service)',
    title: 'Fertility in the menstrual cycle',
    url: 'https://www.nhs.uk/conditions/periods/fertility-in-the-menstrual-cycle/',
  },
  {
    publisher: 'Office on Women’s Health, U.S. Dept. of Health & Human Services',
    title: 'Your menstrual cycle',
    url: 'https://www.womenshealth.gov/menstrual-cycle/your-menstrual-cycle',
  },
  {
    publisher: 'World Health Organization',
    title: 'Infertility',
    url: 'https://www.who.int/news-room/fact-sheets/detail/infertility',
  },
];
