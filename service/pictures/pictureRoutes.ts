import { refuse, routes } from '../http';
import { isLinkValid, pictures } from './pictures';

/** Outside of the signed-in part: an image view sends no token, the link itself is the permission. */
export function pictureRoutes() {
  return routes().get('/pictures/:owner/:id', (call) => {
    const name = call.req.param();
    const { until = '', signature = '' } = call.req.query();
    const { service } = call.var;
    if (!isLinkValid(service, name, until, signature)) refuse(403, 'The link has run out');

    const picture = service.store.rows(pictures, name.owner).get(name.id);
    if (!picture) return refuse(404, 'There is no such picture');
    return call.body(Buffer.from(picture.content, 'base64'), 200, {
      'Content-Type': picture.type,
      'X-Content-Type-Options': 'nosniff',
    });
  });
}
