import { createHmac, randomBytes, timingSafeEqual } from 'node:crypto';

import { z } from 'zod';

import type { Call } from '../http';
import type { Service } from '../types';
import { EVERYBODY, table } from '../store';

interface Picture {
  type: string;
  /** As base64: records are kept as text. */
  content: string;
}

/** Which picture a link leads to. It bears the id of the record that it belongs to. */
export interface PictureName {
  owner: string;
  id: string;
}

const LINK_LIFE_MS = 60 * 60_000;

/** The file part of an uploaded form, ready to be kept. Anything that a browser could run is refused. */
export const pictureFile = z
  .file()
  .max(15_000_000)
  .mime(['image/jpeg', 'image/png', 'image/webp', 'image/heic', 'image/heif'])
  .transform(async (file): Promise<Picture> => ({
    type: file.type,
    content: Buffer.from(await file.arrayBuffer()).toString('base64'),
  }));

export const pictures = table<Picture>('pictures');
const linkSecrets = table<string>('link-secrets');

/** An address that shows the picture to whoever holds it, for an hour. */
export function pictureLink(call: Call, name: PictureName): string {
  const { service } = call.var;
  const until = String(service.now().getTime() + LINK_LIFE_MS);
  const link = new URL(`/pictures/${name.owner}/${name.id}`, call.req.url);
  link.search = String(new URLSearchParams({ until, signature: sign(service, name, until) }));
  return link.href;
}

export function isLinkValid(service: Service, name: PictureName, until: string, signature: string): boolean {
  const expected = Buffer.from(sign(service, name, until));
  const given = Buffer.from(signature);
  const isSigned = given.length === expected.length && timingSafeEqual(given, expected);
  return isSigned && Number(until) > service.now().getTime();
}

function sign(service: Service, { owner, id }: PictureName, until: string): string {
  return createHmac('sha256', linkSecret(service)).update(`${owner}/${id}/${until}`).digest('base64url');
}

function linkSecret({ store }: Service): string {
  const secrets = store.rows(linkSecrets, EVERYBODY);
  return secrets.get('current') ?? secrets.put('current', randomBytes(32).toString('base64url'));
}
