import { UserGoal } from '@ambrel/domain';

import type { Account } from '../accounts/accounts';
import { articleId, savedArticles } from '../articles/articles';
import { personalities } from '../esoteric/personalityTest';
import type { Service } from '../types';
import type { Diary } from './diary';

/** What a woman with this goal would have kept to read again. */
const SAVED_ARTICLES: Record<UserGoal, string[]> = {
  [UserGoal.TRACKING]: ['period-pain-what-helps', 'luteal-phase'],
  [UserGoal.CONTRACEPTION]: ['choosing-contraception'],
  [UserGoal.PREGNANCY]: ['ovulation-phase', 'food-and-iron'],
  [UserGoal.PREGNANT]: ['pregnancy-week-24', 'pregnancy-week-25'],
  [UserGoal.POSTPARTUM]: ['periods-after-birth'],
  [UserGoal.PERIMENOPAUSE]: ['perimenopause'],
};

export function seedReading({ store }: Service, { id, goal, createdAt }: Account): void {
  const saved = store.rows(savedArticles, id);
  for (const slug of goal ? SAVED_ARTICLES[goal] : []) saved.put(articleId(slug), { savedAt: createdAt });
}

/** One has taken the personality test already; the others still can. */
export function personalityStory({ service: { store }, owner }: Diary): void {
  const scores = { E: 1, I: 2, S: 0, N: 3, T: 1, F: 2, J: 2, P: 1 };
  store.rows(personalities, owner).put('current', { type: 'INFJ', scores });
}
