import { findAccount } from '../accounts/accounts';
import { refuse, routes } from '../http';
import { pictures } from '../pictures/pictures';

/** The pictures that users show of themselves. Their other pictures are not to be had here. */
export function avatarPictures() {
  return routes().get('/:owner/:id', (call) => {
    const { service } = call.var;
    const { owner, id } = call.req.param();
    const isShown = findAccount(service, owner)?.avatarUrl?.endsWith(`/${id}`);
    const picture = isShown ? service.store.rows(pictures, owner).get(id) : undefined;
    if (!picture) return refuse(404, 'There is no such picture');
    return call.body(Buffer.from(picture.content, 'base64'), 200, {
      'Content-Type': picture.type,
      'X-Content-Type-Options': 'nosniff',
    });
  });
}
