import { getDictionary, SUPPORTED_LOCALES, type Locale } from '@/texts';

const english = getDictionary('en');
const keys = Object.keys(english);

/** Texts that read the same in every language: names, codes, units and frames for other texts. */
const SAME_EVERYWHERE = /^(Ambrel|\{\{\w+\}\}|[^A-Za-z]*(\{\{\w+\}\}[^A-Za-z]*)+)$/;

/** Words that a language shares with English or has taken from it, by key. */
const SAME_AS_ENGLISH: Partial<Record<Locale, string[]>> = {
  de: [
    'auth.telegramHi',
    'baby.edit.nameLabel',
    'calendar.emotional',
    'calendar.phase',
    'calendar.quick.sex',
    'calendar.quick.sexSolo',
    'calendar.sexIndicator',
    'calendar.stress',
    'calendar.trimester1',
    'calendar.trimester2',
    'calendar.trimester3',
    'checklistFull.trimester',
    'common.ok',
    'consent.version',
    'enum.contraception.RING',
    'enum.medicationSubcategory.MULTIVITAMIN',
    'enum.medicationSubcategory.OMEGA_3',
    'enum.medicationSubcategory.RING',
    'enum.medicationSubcategory.VITAMIN_D',
    'enum.mood.EMOTIONAL',
    'enum.quest.MEDITATION',
    'enum.sexualActivity.MASTURBATION',
    'gamification.level',
    'gamification.xp',
    'health.dirExport',
    'health.dirImport',
    'invite.code',
    'leaderboard.level',
    'leaderboard.xp',
    'log.activityType.MASTURBATION',
    'log.detailsExpander',
    'log.stress',
    'logOptions.namePlaceholder',
    'me.partners.emailPlaceholder',
    'me.partners.virtualName',
    'medications.nameLabel',
    'medications.sub.MULTIVITAMIN',
    'medications.sub.OMEGA_3',
    'medications.sub.RING',
    'medications.sub.VITAMIN_D',
    'notifications.settings.push',
    'onboarding.condition.pcos',
    'onboarding.method.ring',
    'partner.phase',
    'partner.status',
    'privacy.consentVersion',
    'profile.colorScheme.system',
    'profile.telegram',
    'profile.theme.floral',
    'profile.version',
    'push.kickCheck.normal',
    'settings.version',
    'tabs.trends',
    'telegram.section',
    'today.babyLength',
    'today.babyWeight',
    'today.fetalMeasurements',
    'today.pregnancyChance',
    'today.trimester',
    'trends.entry.title',
    'trends.title',
  ],
  fr: [
    'articles.category.guides',
    'articles.sources',
    'bumpGallery.photoCount',
    'calendar.fertile',
    'calendar.ovulation',
    'calendar.phase',
    'calendar.quick.sexSolo',
    'calendar.stress',
    'calendar.trimester1',
    'calendar.trimester2',
    'calendar.trimester3',
    'common.ok',
    'consent.version',
    'contraception.form.notesLabel',
    'contraception.manage.title',
    'contraception.title',
    'contractionTimer.count',
    'enum.bleeding.SPOTTING',
    'enum.contraception.IMPLANT',
    'enum.contraception.INJECTION',
    'enum.contraception.PATCH',
    'enum.medicationCategory.CONTRACEPTION',
    'enum.medicationSubcategory.HORMONE',
    'enum.medicationSubcategory.IMPLANT',
    'enum.medicationSubcategory.INJECTION',
    'enum.medicationSubcategory.PATCH',
    'enum.mood.IRRITABLE',
    'enum.phase.OVULATION',
    'enum.quest.CONTRACEPTION',
    'enum.quest.GRATITUDE',
    'enum.sexualActivity.MASTURBATION',
    'enum.symptom.CONSTIPATION',
    'enum.symptom.FATIGUE',
    'enum.symptom.SPOTTING',
    'esoteric.element.air',
    'esoteric.zodiac.cancer.name',
    'features.articles.name',
    'features.mode.simple',
    'gamification.xp',
    'health.categoryCycle',
    'health.dirExport',
    'health.dirImport',
    'leaderboard.xp',
    'log.activityType.MASTURBATION',
    'log.notes',
    'log.stress',
    'medications.cat.CONTRACEPTION',
    'medications.category.CONTRACEPTION',
    'medications.detail.dosage',
    'medications.sub.HORMONE',
    'medications.sub.IMPLANT',
    'medications.sub.INJECTION',
    'medications.sub.PATCH',
    'medications.subcategoryLabel',
    'notification.contraceptionGeneric',
    'notifications.settings.push',
    'notifications.settings.social',
    'onboarding.contraceptionTitle',
    'onboarding.method.implant',
    'onboarding.method.injection',
    'onboarding.method.patch',
    'onboarding.mode.simpleTitle',
    'onboarding.permissions.notifications',
    'onboarding.summary.contraception',
    'partner.phase',
    'partnerSharing.short.contraception',
    'partnerSharing.short.cycle',
    'phase.ovulation',
    'privacy.consentVersion',
    'profile.contraception',
    'profile.notifications',
    'profile.notificationsCount',
    'profile.section.notifications',
    'profile.telegram',
    'profile.theme.floral',
    'profile.theme.pastel',
    'profile.version',
    'push.kickCheck.normal',
    'settings.notifications',
    'settings.version',
    'tabs.articles',
    'telegram.section',
    'today.babyLength',
    'today.babyWeight',
    'today.estimated',
    'today.fetalMeasurements',
    'today.ovulationDate',
    'trends.bbt.legend.ovulation',
    'weightChart.bmiNormal',
  ],
};

const MARKS = /[✓✗🎉👶→•±·%\n]|<\/?strong>/gu;
const LATIN_NAMES = /Ambrel|Google|Apple|Telegram|Health Connect/g;
const PLACEHOLDERS = /\{+\w+\}+/g;

const found = (text = '', pattern: RegExp) => [...new Set(text.match(pattern) ?? [])].sort().join(' ');
const count = (text = '', mark: string) => text.split(mark).length - 1;

/** What a translated text must take over from the English one, and what it must not contain. */
const RULES: Record<string, (text: string, original: string, locale: Locale, key: string) => boolean> = {
  'keeps the placeholders': (text, original) =>
    (text.match(PLACEHOLDERS) ?? []).sort().join() === (original.match(PLACEHOLDERS) ?? []).sort().join() &&
    !/[{}]/.test(text.replace(PLACEHOLDERS, '')),
  'keeps symbols and markup': (text, original) => found(text, MARKS) === found(original, MARKS),
  'keeps the line breaks': (text, original) => count(text, '\n') === count(original, '\n'),
  'keeps names in Latin letters': (text, original) =>
    found(original, LATIN_NAMES)
      .split(' ')
      .every((name) => text.includes(name)),
  'has no stray blanks': (text) => text !== '' && text === text.trim() && !/ {2}|\t/.test(text),
  'is translated': (text, original, locale, key) =>
    locale === 'en' ||
    text !== original ||
    SAME_EVERYWHERE.test(original) ||
    !!SAME_AS_ENGLISH[locale]?.includes(key),
};

const written = SUPPORTED_LOCALES.filter((locale) => locale === 'en' || getDictionary(locale) !== english);

test.each(written)('the texts of %s are whole', (locale) => {
  const catalog = getDictionary(locale);
  expect(Object.keys(catalog)).toEqual(keys); // in the same order, so that two languages can be read side by side

  const faults = keys.flatMap((key) =>
    Object.entries(RULES)
      .filter(([, isKept]) => !isKept(catalog[key]!, english[key]!, locale, key))
      .map(([rule]) => `${key} ${rule}: ${catalog[key]}`),
  );
  expect(faults).toEqual([]);
});
