import { FETAL_SIZE_BY_WEEK } from '@ambrel/domain';

import { draw, type Layer } from '../drawing/draw';
import { ellipse, path, place } from '../drawing/shapes';
import { refuse, routes } from '../http';
import { ARTICLE_DRAWINGS } from './articleDrawings';
import { SIZE_DRAWINGS } from './sizeDrawings';

const PAPERS = ['#fbe3e4', '#e4f0e3', '#fdf0d5', '#e9e4f7', '#e0eff4'];
const SHEET = path('M0 0 L100 0 L100 100 L0 100 Z');

const drawn = new Map<string, Buffer>();

/** A cover for each article, named by its slug. Those of the pregnancy weeks show what the baby is as big as. */
export function articlePictures() {
  return routes().get('/:name{[a-z0-9-]+\\.png}', (call) => {
    const slug = call.req.param('name').slice(0, -'.png'.length);
    const picture = drawn.get(slug) ?? draw(cover(slug) ?? refuse(404, 'There is no such picture'));
    drawn.set(slug, picture);
    return call.body(new Uint8Array(picture), 200, { 'Content-Type': 'image/png' });
  });
}

export function cover(slug: string): Layer[] | undefined {
  const week = /^pregnancy-week-(\d+)$/.exec(slug)?.[1];
  const subject = week
    ? SIZE_DRAWINGS[FETAL_SIZE_BY_WEEK[Number(week)]?.fruit ?? '']
    : Object.hasOwn(ARTICLE_DRAWINGS, slug) && ARTICLE_DRAWINGS[slug];
  if (!subject) return undefined;

  const paper = PAPERS[[...slug].reduce((sum, letter) => sum + letter.charCodeAt(0), 0) % PAPERS.length]!;
  return [
    { shape: SHEET, color: paper },
    { shape: [...ellipse(12, 92, 34), ...ellipse(96, 8, 26)], color: '#ffffff70' },
    ...subject.map(({ shape, color, inside }) => ({
      shape: small(shape),
      color,
      inside: inside && small(inside),
    })),
  ];
}

/** Small enough to stay whole where a wide header cuts off above and below. */
const small = (shape: Layer['shape']) => place(shape, [50, 50], 0.48);
