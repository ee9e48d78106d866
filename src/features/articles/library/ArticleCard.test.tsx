/*
 * Checks that a card without a translation can still be found by a screen reader, under its slug.
 */
import type { Article } from '@ambrel/api-client';
import { screen } from '@testing-library/react-native';

import { renderApp } from '@/testing/renderApp';
import { ArticleCard } from './ArticleCard';

it('names an article that is announced and not written yet by its address', () => {
  // The cast lets three fields do for a whole article. The missing imageUrl makes the cover fall
  // back to its glyph.
  const article = { slug: 'travel-across-time-zones', tags: ['wellness'], translation: null } as Article;
  renderApp(<ArticleCard article={article} onPress={() => {}} />);
  expect(screen.getByRole('button', { name: article.slug })).toBeOnTheScreen();
});
