import type { MbtiLetter, MbtiResult } from '@ambrel/api-client';

import { WEB_ORIGIN } from '@/platform/buildSettings';

export const SCORE_PAIRS: [left: MbtiLetter, right: MbtiLetter][] = [
  ['E', 'I'],
  ['S', 'N'],
  ['T', 'F'],
  ['J', 'P'],
];

/** How many percent of a pair speak for its left letter. Half, where nothing is known. */
export function leftShare(scores: Partial<Record<MbtiLetter, number>>, [left, right]: MbtiLetter[]): number {
  const [own, other] = [scores[left!], scores[right!]];
  if (own === undefined || other === undefined || own + other <= 0) return 50;
  return Math.round((own / (own + other)) * 100);
}

export const typeUrl = (type: string) => `${WEB_ORIGIN}/mbti/${encodeURIComponent(type)}`;

/** Shows the type with its shares on the product's web site. */
export function buildShareUrl({ type, scores }: MbtiResult): string {
  if (!scores) return typeUrl(type);
  return `${typeUrl(type)}?s=${SCORE_PAIRS.map((pair) => pair[0] + leftShare(scores, pair)).join('-')}`;
}
