/*
 * Serves the article library: searching it, listing what the user has saved, reading one article,
 * and saving or unsaving it. Reading goes by slug, while saving goes by the id that articleId
 * builds from the slug. The routes that return articles settle the language through question
 * first.
 */
import { articleQuerySchema } from '@ambrel/domain';

import { own, query, refuse, routes, type Call } from '../http';
import { articleBySlug, findArticles, isArticle, savedArticles, savedBy } from './articles';

export function articleRoutes() {
  // '/articles/saved' has to be registered before '/articles/:slug'. Hono tries handlers in order,
  // and "saved" would otherwise be looked up as a slug and end in a 404.
  return routes()
    .get('/articles', (call) => call.json(findArticles(call, question(call))))
    .get('/articles/saved', (call) => call.json(savedBy(call, question(call))))
    .get('/articles/:slug', (call) => {
      const article = articleBySlug(call, call.req.param('slug'), question(call).locale);
      return call.json(article ?? refuse(404, 'There is no such article'));
    })
    .post('/articles/:id/save', (call) => {
      // Saving an article again writes a new savedAt, which moves it to the top of the saved list.
      const id = call.req.param('id');
      if (!isArticle(id)) refuse(404, 'There is no such article');
      own(call, savedArticles).put(id, { savedAt: call.var.service.now().toISOString() });
      return call.body(null, 204);
    })
    .delete('/articles/:id/save', (call) => {
      // The id is not checked against the library, so a saved entry can be removed even after its
      // article is gone.
      own(call, savedArticles).remove(call.req.param('id'));
      return call.body(null, 204);
    });
}

/** Some cards ask without a language. Then it is the app's own, which comes with every call. */
function question(call: Call) {
  // The query parameter wins over the header, and the schema's locale is the last resort. A header
  // of "de-AT,de;q=0.9" is cut at the first comma, semicolon or hyphen and gives "de". An empty
  // parameter skips the header and goes straight to the schema's locale.
  const asked = query(call, articleQuerySchema);
  const locale = call.req.query('locale') ?? call.req.header('Accept-Language')?.split(/[,;-]/)[0];
  return { ...asked, locale: locale || asked.locale };
}
