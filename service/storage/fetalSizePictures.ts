/*
 * Sends the picture for a week of pregnancy, drawn at the first request and then kept in memory.
 * It is kept by fruit, so weeks with the same fruit share one drawing.
 */
import { FETAL_SIZE_BY_WEEK } from '@ambrel/domain';

import { draw } from '../drawing/draw';
import { refuse, routes } from '../http';
import { SIZE_DRAWINGS } from './sizeDrawings';

const drawn = new Map<string, Buffer>();

/** What the baby is as big as, for each week from 1 to 42. */
export function fetalSizePictures() {
  return routes().get('/:name{week-\\d\\d\\.png}', (call) => {
    // For week-08.png the slice is 08 and the week 8; a number without an entry ends in the 404.
    const { fruit } =
      FETAL_SIZE_BY_WEEK[Number(call.req.param('name').slice(5, 7))] ??
      refuse(404, 'There is no such picture');

    const picture = drawn.get(fruit) ?? draw(SIZE_DRAWINGS[fruit]!);
    drawn.set(fruit, picture);
    return call.body(new Uint8Array(picture), 200, { 'Content-Type': 'image/png' });
  });
}
