import {
  ApiProvider,
  configureLocale,
  useAllArticles,
  useArticle,
  useArticles,
  useSaveArticle,
} from '@ambrel/api-client';
import { act, renderHook, waitFor } from '@testing-library/react-native';

import { signIn, startLocalService } from '@/testing/localService';

const service = startLocalService();
const SLUG = 'luteal-phase';

beforeEach(() => signIn('fresh@example.com'));
afterEach(() => configureLocale(() => 'en'));

const render = <Result>(hooks: () => Result) => renderHook(hooks, { wrapper: ApiProvider }).result;

function renderReader() {
  return render(() => ({
    article: useArticle({ slug: SLUG, locale: 'en' }).data,
    listed: useArticles({ tag: 'hormones' }).data?.items.find(({ slug }) => slug === SLUG),
    save: useSaveArticle(),
  }));
}

it('marks a saved article at once, in the reader and in the list behind it', async () => {
  const screen = renderReader();
  await waitFor(() => expect(screen.current.article && screen.current.listed).toBeTruthy());

  const refuse = service.test.hold({ method: 'POST', path: '/articles/*', status: 500 });
  act(() => screen.current.save.mutate(screen.current.article!.id));
  await waitFor(() => expect(screen.current.article?.isSaved && screen.current.listed?.isSaved).toBe(true));

  refuse();
  await waitFor(() => expect(screen.current.article?.isSaved).toBe(false));
  await waitFor(() => expect(screen.current.listed?.isSaved).toBe(false));
});

it('still loads the list that a save has interrupted', async () => {
  service.test.fail({ method: 'GET', path: '/articles', delayMs: 300 });
  const screen = renderReader();
  await waitFor(() => expect(screen.current.article).toBeTruthy());
  await act(() => screen.current.save.mutateAsync(screen.current.article!.id));
  await waitFor(() => expect(screen.current.listed?.isSaved).toBe(true));
});

it('shows the first page of the library while the others follow', async () => {
  service.test.fail({ method: 'GET', path: '/articles' }); // at once
  const answerSecond = service.test.hold({ method: 'GET', path: '/articles' });
  const lengths = new Set<number>();
  const screen = render(() => {
    const { data } = useAllArticles({});
    if (data) lengths.add(data.items.length);
    return data;
  });
  await waitFor(() => expect(screen.current?.items).toHaveLength(50));
  answerSecond();
  await waitFor(() => expect(screen.current?.hasMore).toBe(false));
  expect([...lengths]).toEqual([50, screen.current!.items.length]);
});

it("answers in the app's language when a card names none, and in English when the article lacks it", async () => {
  configureLocale(() => 'de');
  const cards = render(() => useArticles({ tag: 'hormones' }));
  await waitFor(() => expect(cards.current.data).toBeTruthy());
  const languages = cards.current.data!.items.map(({ slug, translation }) => [slug, translation?.locale]);
  expect(languages).toEqual(
    expect.arrayContaining([
      ['menstrual-phase', 'de'],
      [SLUG, 'en'],
    ]),
  );
});
