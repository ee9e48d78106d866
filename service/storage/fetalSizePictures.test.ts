/*
 * Checks that no week's fruit lacks a drawing, and that the last week's picture comes back over
 * HTTP as a PNG.
 */
import { FETAL_SIZE_BY_WEEK } from '@ambrel/domain';

import { LocalService } from '../service';
import { SIZE_DRAWINGS } from './sizeDrawings';

it('has a drawing for each week, and sends it as a picture that a phone can show', async () => {
  const weeks = Object.values(FETAL_SIZE_BY_WEEK);
  expect(weeks.filter(({ fruit }) => !SIZE_DRAWINGS[fruit])).toEqual([]);

  const picture = await new LocalService().app.request(`/ambrel-avatars/${weeks.at(-1)!.imagePath}`);
  expect(picture.headers.get('Content-Type')).toBe('image/png');
  // A PNG begins with one byte that is no letter, followed by these three.
  expect(Buffer.from(await picture.arrayBuffer()).toString('latin1', 1, 4)).toBe('PNG');
});
