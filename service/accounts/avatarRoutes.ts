import { randomUUID } from 'node:crypto';

import { z } from 'zod';

import { form, own, routes, type Call } from '../http';
import { pictureFile, pictures } from '../pictures/pictures';
import { changeAccount, toUser } from './accounts';

export function avatarRoutes() {
  return routes()
    .patch('/users/me/avatar', async (call) => {
      const { avatar } = await form(call, z.object({ avatar: pictureFile }));
      const picture = { owner: call.var.account.id, id: randomUUID() };
      own(call, pictures).put(picture.id, avatar);
      return call.json(showAvatar(call, `/ambrel-avatars/users/${picture.owner}/${picture.id}`));
    })
    .delete('/users/me/avatar', (call) => call.json(showAvatar(call, null)));
}

/** The picture that was shown before is deleted. */
function showAvatar(call: Call, path: string | null) {
  const { service, account } = call.var;
  own(call, pictures).remove(account.avatarUrl?.split('/').at(-1) ?? '');
  const avatarUrl = path && new URL(path, call.req.url).href;
  return toUser(changeAccount(service, account.id, { avatarUrl }));
}
