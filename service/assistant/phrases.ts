/*
 * Finds what a lower-case text states by trying tables of patterns against it. A table pairs a
 * meaning with one pattern, and meanings walks it from top to bottom, blanking each match before
 * it goes on. Table order therefore decides which of two overlapping patterns gets the words. A
 * match that isDenied finds taken back uses up its words too, but yields nothing. The patterns do
 * not ignore case, so capitals have to be gone before the text gets here.
 */
import { CervicalMucus, MoodType, StressTag, SymptomType } from '@ambrel/domain';

// How people speak of the things that a day's log holds. The first phrase that fits takes its words with it, so that
// "lower back pain" is not a second time "back pain".

export type Phrases<Meaning> = [Meaning, RegExp][];

/**
 * The narrower pattern has to stand above the wider one. With BACKACHE first, "lower back pain"
 * would lose "back pain" to it, and LOWER_BACK_PAIN would find nothing.
 */
export const SYMPTOM_PHRASES: Phrases<SymptomType> = [
  [SymptomType.CRAMPS, /\bcramp(s|ing|y)?\b|\bperiod pains?\b/],
  [SymptomType.HEADACHE, /\bhead ?aches?\b|\bmigraines?\b|\bhead hurts\b/],
  [SymptomType.LOWER_BACK_PAIN, /\blower back (pain|ache|hurts)\b|\bpain in my lower back\b/],
  [SymptomType.BACKACHE, /\bback ?(aches?|pain|hurts)\b/],
  [SymptomType.BREAST_SWELLING, /\bswollen breasts?\b/],
  [
    SymptomType.BREAST_TENDERNESS,
    /\b(tender|sore|painful) (breasts?|nipples?)\b|\bbreasts? (tenderness|pain|hurts?|are (sore|tender))\b/,
  ],
  [SymptomType.BLOATING, /\bbloat(ed|ing)\b/],
  [SymptomType.HEARTBURN, /\bheartburn\b/],
  [SymptomType.NAUSEA, /\bnause(a|ous)\b|\bqueasy\b|\bfe(el|lt) sick\b/],
  [SymptomType.DIARRHEA, /\bdiarrh(o?)ea\b/],
  [SymptomType.CONSTIPATION, /\bconstipat(ed|ion)\b/],
  [SymptomType.CRAVINGS, /\bcravings?\b/],
  [SymptomType.APPETITE_INCREASE, /\b(always|very|so) hungry\b/],
  [
    SymptomType.INSOMNIA,
    /\binsomnia\b|\b(can't|cannot|couldn't) sleep\b|\bslept (badly|poorly)\b|\bsleepless\b/,
  ],
  [SymptomType.FATIGUE, /\btired\b|\bexhausted\b|\bfatigued?\b|\bno energy\b|\bworn out\b/],
  [SymptomType.DIZZINESS, /\bdizz(y|iness)\b|\blight-?headed\b/],
  [SymptomType.HOT_FLASH, /\bhot fl(a|u)sh(es)?\b/],
  [SymptomType.MOOD_SWINGS, /\bmood swings?\b/],
  [SymptomType.ACNE, /\bacne\b|\bpimples?\b|\bbreakouts?\b/],
  [SymptomType.JOINT_PAIN, /\bjoint pain\b|\bjoints (hurt|ache)\b/],
  [SymptomType.PELVIC_PRESSURE, /\bpelvic (pressure|pain)\b/],
  [SymptomType.WATER_RETENTION, /\bwater retention\b/],
  [SymptomType.SWOLLEN_FEET, /\bswollen (feet|ankles)\b/],
];

/**
 * SENSITIVE wants "feel" or "felt" in front, so "sensitive skin" is no mood. The word boundaries
 * keep "unhappy" from counting as HAPPY.
 */
export const MOOD_PHRASES: Phrases<MoodType> = [
  [MoodType.HAPPY, /\bhappy\b|\bcheerful\b|\bjoyful\b|\b(good|great) mood\b|\bfe(el|lt) (good|great)\b/],
  [MoodType.DEPRESSED, /\bdepressed\b|\bhopeless\b/],
  [MoodType.SAD, /\bsad\b|\bcr(ied|ying)\b|\bfe(el|lt) (down|low)\b|\b(low|bad) mood\b/],
  [MoodType.ANXIOUS, /\banxious\b|\banxiety\b|\bworried\b|\bnervous\b/],
  [MoodType.CALM, /\bcalm\b|\brelaxed\b|\bpeaceful\b/],
  [MoodType.IRRITABLE, /\birrita(ble|ted)\b|\bannoyed\b|\bangry\b|\bgrumpy\b/],
  [MoodType.ENERGETIC, /\benergetic\b|\b(full|lots) of energy\b/],
  [MoodType.EMOTIONAL, /\bemotional\b/],
  [MoodType.FOCUSED, /\bfocus(s?)ed\b/],
  [MoodType.CONFUSED, /\bconfused\b/],
  [MoodType.CONFIDENT, /\bconfident\b/],
  [MoodType.SENSITIVE, /\bfe(el|lt) sensitive\b/],
];

/**
 * One word is enough for a match and no pattern asks for the subject, so the caller decides
 * whether the text is about mucus.
 */
export const MUCUS_PHRASES: Phrases<CervicalMucus> = [
  [CervicalMucus.EGG_WHITE, /\begg[ -]?white\b|\bstretchy\b/],
  [CervicalMucus.WATERY, /\bwatery\b/],
  [CervicalMucus.CREAMY, /\bcreamy\b/],
  [CervicalMucus.STICKY, /\bsticky\b/],
  [CervicalMucus.DRY, /\bdry\b/],
];

export const STRESS_CAUSES: Phrases<StressTag> = [
  [StressTag.WORK, /\bwork\b|\bjob\b|\bboss\b|\bdeadlines?\b/],
  [StressTag.EXAMS, /\bexams?\b|\buniversity\b|\bschool\b/],
  [StressTag.NEWS, /\bnews\b/],
  [StressTag.CONFLICT, /\bfight\b|\bargu(ed|ment)\b|\bconflict\b/],
  [StressTag.HEALTH, /\bhealth\b/],
];

/**
 * Up to 14 letters, digits or spaces may stand between the denial and the phrase. In "i don't have
 * bad cramps" the gap " have bad " is 10 long, so the cramps are denied. Punctuation breaks the
 * gap: "no, cramps" is not denied.
 */
const DENIED_BEFORE = /(\b(no|not|without|never|neither|nor)|n't)\b[\w\s]{0,14}$/;
/**
 * Has to follow the phrase directly, with at most one of the four verbs between: "is gone" counts,
 * "is almost gone" does not.
 */
const DENIED_AFTER = /^\s*(is|are|has|have)?\s*(gone|over|better)\b/;

/** Whether the words around a phrase take it back, as in "no cramps" or "the headache is gone". */
export const isDenied = (text: string, start: number, end: number): boolean =>
  DENIED_BEFORE.test(text.slice(0, start)) || DENIED_AFTER.test(text.slice(end));

/** All that a text says by these phrases. */
export function meanings<Meaning>(text: string, phrases: Phrases<Meaning>): Meaning[] {
  let rest = text;
  return phrases.flatMap(([meaning, phrase]) => {
    const found = phrase.exec(rest);
    if (!found) return [];
    const end = found.index + found[0].length;
    const denied = isDenied(rest, found.index, end);
    // As many spaces as the match was long keep positions and the gap for DENIED_BEFORE unchanged.
    // In "no cramps or headache" the gap before the headache is 11 with or without the cramps, so
    // both are denied.
    rest = rest.slice(0, found.index) + ' '.repeat(found[0].length) + rest.slice(end);
    return denied ? [] : [meaning];
  });
}
