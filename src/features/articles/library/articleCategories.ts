import type { Article } from '@ambrel/api-client';

export type ArticleCategory = 'all' | 'health' | 'pregnancy' | 'personality' | 'guides';
export type CategoryCounts = Record<ArticleCategory, number>;

const PERSONALITY_TAGS = ['self-discovery', 'relationships'];
const GUIDE_TAGS = ['privacy', 'ai'];

/** The chips of a category, in their order. The others show what its articles bring. */
const CATEGORY_TAGS: Partial<Record<ArticleCategory, string[]>> = {
  health: ['hormones', 'fertility', 'nutrition', 'mental-health', 'wellness', 'research', 'contraception'],
  personality: ['self-discovery', 'relationships', 'mental-health', 'wellness'],
  guides: ['privacy', 'ai', 'fertility', 'wellness'],
};

/** The one that an article belongs to, whatever the order of its tags. */
export function classifyArticle({ tags }: Pick<Article, 'tags'>): Exclude<ArticleCategory, 'all'> {
  const hasOneOf = (wanted: string[]) => tags.some((tag) => wanted.includes(tag));
  if (tags.includes('pregnancy')) return 'pregnancy';
  if (hasOneOf(PERSONALITY_TAGS)) return 'personality';
  return hasOneOf(GUIDE_TAGS) ? 'guides' : 'health';
}

/** The articles of each category. "all" leaves out the weeks of a pregnancy: those stand in a grid of their own. */
export function byCategory<Item extends Pick<Article, 'tags'>>(
  items: Item[],
): Record<ArticleCategory, Item[]> {
  const of = (category: ArticleCategory) => items.filter((item) => classifyArticle(item) === category);
  return {
    all: items.filter((item) => classifyArticle(item) !== 'pregnancy'),
    health: of('health'),
    pregnancy: of('pregnancy'),
    personality: of('personality'),
    guides: of('guides'),
  };
}

export function tagsOf(category: ArticleCategory, shown: Pick<Article, 'tags'>[]): string[] {
  if (category === 'pregnancy') return [];
  const found = new Set(shown.flatMap(({ tags }) => tags));
  return CATEGORY_TAGS[category]?.filter((tag) => found.has(tag)) ?? [...found].sort();
}
