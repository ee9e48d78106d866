/*
 * Reads one lowercased part of a sentence for what it says about bleeding and returns at most one
 * finding. The patterns are tried from the most specific statement to the plainest: none, not the
 * period, its first day, then any bleeding. The finding carries a function that is applied to the
 * day's log later, so nothing is changed here.
 */
import {
  type BleedingAnswer,
  BleedingIntensity,
  bleeds,
  bleedsNot,
  hasPeriod,
  startsPeriod,
} from '@ambrel/domain';

import { bleedingName } from '../wording';
import type { Finding } from './finding';
import { isDenied, meanings, type Phrases } from './phrases';

/**
 * Tried first, because "no bleeding" is an answer to be written down, while a denial found further
 * below yields no finding.
 */
const NO_BLEEDING =
  /\b(no|not|stopped) bleeding\b|\bbleeding (has )?stopped\b|\bperiod (is |has )?(over|ended|finished|stopped)\b/;
const NOT_THE_PERIOD = /\b(not|isn't|wasn't) (my|a|the) period\b/;
const PERIOD_START =
  /\bperiod (has |just )?(started|came|arrived|began|is here)\b|\b(got|started) my period\b|\bfirst day of (my|the) period\b/;
const BLEEDING =
  /\bspotting\b|\bbleeding\b|\bbled\b|\bon my period\b|\b(light|medium|moderate|heavy|strong) (flow|period)\b/;

const STRENGTHS: Phrases<BleedingIntensity> = [
  [BleedingIntensity.SPOTTING, /\bspotting\b/],
  [BleedingIntensity.LIGHT, /\blight(ly)?\b|\ba little\b/],
  [BleedingIntensity.HEAVY, /\bheav(y|ily)\b|\bstrong(ly)?\b|\ba lot\b/],
  [BleedingIntensity.MEDIUM, /\bmedium\b|\bmoderate(ly)?\b/],
];

export function bleeding(text: string): Finding | undefined {
  if (NO_BLEEDING.test(text)) return finding('no bleeding', bleedsNot);
  if (NOT_THE_PERIOD.test(text)) return finding('bleeding outside of the period', startsPeriod(false));

  const start = PERIOD_START.exec(text);
  const said = start ?? BLEEDING.exec(text);
  // isDenied gets the start and end of the matched words: in "my period started" that is 3 and 17.
  if (!said || isDenied(text, said.index, said.index + said[0].length)) return undefined;

  const [strength] = meanings(text, STRENGTHS);
  // "My period started" alone gives just the first day, "bled" alone gives "bleeding", and a known
  // strength takes the place of that plain word.
  const summary = [
    start && 'the first day of your period',
    strength ? bleedingName(strength) : !start && 'bleeding',
  ];
  // The strength is applied first and hasPeriod works on its result. Without a stated start it
  // gets undefined, not false: she hasn't said that it isn't her period.
  return finding(summary.filter(Boolean).join(', '), (log) =>
    hasPeriod(start ? true : undefined)(strength ? bleeds(strength)(log) : log),
  );
}

const finding = (summary: string, change: BleedingAnswer): Finding => ({
  toolName: 'log_bleeding',
  change,
  summary,
});
