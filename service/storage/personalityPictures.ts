/*
 * Serves the personality pictures as PNG, each drawn at its first request and then kept in memory
 * by file name. `layersOf` turns the name into layers, and a name that stands for no picture is
 * refused with 404 before anything is kept.
 */
import { MBTI_TYPES } from '@ambrel/domain';

import { draw, type Layer } from '../drawing/draw';
import { refuse, routes } from '../http';
import { sticker, type StickerStyle } from './personalities/stickers';
import { world } from './personalities/worlds';

const drawn = new Map<string, Buffer>();

/** Two looks at the world of each personality type, and three pictures of someone who has it. */
export function personalityPictures() {
  return routes().get('/:name', (call) => {
    const name = call.req.param('name');
    const picture = drawn.get(name) ?? draw(layersOf(name) ?? refuse(404, 'There is no such picture'));
    drawn.set(name, picture);
    return call.body(new Uint8Array(picture), 200, { 'Content-Type': 'image/png' });
  });
}

function layersOf(name: string): Layer[] | undefined {
  // `INTJ_iso2.png` gives type and number but no style, `INTJ_s1_dark_f.png` gives style and
  // gender but no number. Without a match all of them are undefined.
  const [, type, number, style, gender] =
    /^([A-Z]{4})_(?:iso([12])|s\d_(dark|real|ethereal)_([fm]))\.png$/.exec(name) ?? [];
  if (!type || !Object.hasOwn(MBTI_TYPES, type)) return undefined;
  return style ? sticker(type, style as StickerStyle, gender === 'm') : world(type, number === '2');
}
