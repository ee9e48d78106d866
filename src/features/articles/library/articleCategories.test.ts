/*
 * Pins down which category wins when the tags of an article point to several, and which tags are
 * offered as chips.
 */
import { byCategory, classifyArticle, tagsOf } from './articleCategories';

const tagged = (...tags: string[]) => ({ tags });

// The first three rows carry tags of two categories or put the deciding tag last, so they would
// fail if the order of the tags counted.
test.each([
  [['ai', 'pregnancy'], 'pregnancy'],
  [['privacy', 'self-discovery'], 'personality'],
  [['fertility', 'ai'], 'guides'],
  [['pregnancy-week-12'], 'health'], // the week alone makes no pregnancy article
  [[], 'health'],
])('an article about %j belongs to %s', (tags, category) => {
  expect(classifyArticle({ tags })).toBe(category);
});

// The pregnancy article is missing from "all", hence 2 of 3. "sleep" is no chip of the health
// category and so appears under "all" alone.
test('the chips are those of the shown articles, in the order of their category', () => {
  const articles = [tagged('wellness', 'research'), tagged('hormones', 'sleep'), tagged('pregnancy')];
  const { all, health } = byCategory(articles);
  expect(all).toHaveLength(2);
  expect(tagsOf('all', all)).toEqual(['hormones', 'research', 'sleep', 'wellness']);
  expect(tagsOf('health', health)).toEqual(['hormones', 'wellness', 'research']);
});
