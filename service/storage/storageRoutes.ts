import { serveStatic } from '@hono/node-server/serve-static';
import { cors } from 'hono/cors';

import { refuse, routes } from '../http';
import { avatarPictures } from './avatarPictures';

/** The public pictures. An image view sends no token, so whoever has the address may see them. */
export function storageRoutes() {
  return routes()
    .use(cors())
    .route('/users', avatarPictures())
    .get('*', serveStatic({ root: __dirname })) // the folder is called like the address
    .all('*', () => refuse(404, 'There is no such picture'));
}
