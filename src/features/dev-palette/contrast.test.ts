/*
 * Pins evaluate to colour pairs just above and below its limits, where a rounded ratio would give
 * the wrong grade.
 */
import { evaluate, type ColorRole } from './contrast';

it.each<[ColorRole, string, string, string, string]>([
  ['text', '#FFFFFF', '#000000', 'text · AAA', 'pass'],
  ['text', '#FFF', '#000000', 'text · AAA', 'pass'], // the short form
  ['text', '#767676', '#FFFFFF', 'text · AA', 'pass'], // 4.54
  ['text', '#777777', '#FFFFFF', 'text · AA-lg', 'large'], // 4.48, which reads "4.5" once it is rounded
  ['fill', '#949494', '#FFFFFF', 'fill · UI ok', 'pass'], // 3.03
  ['fill', '#959595', '#FFFFFF', 'fill · low', 'fail'], // 2.995, which reads "3.0"
  ['fill', '#FFFFFF', '#FFFFFF', 'fill · low', 'fail'],
])('grades a %s of %s on %s as "%s"', (role, color, ground, label, verdict) => {
  expect(evaluate({ role, color, ground, text: '#000000' })).toMatchObject({ label, verdict });
});

// White on #777777 gives 4.48 and so large; measured against the black ground it would be about
// 4.69 and pass, which shows that the ground is ignored.
it('grades a surface by the text on it', () => {
  const surface = { role: 'surface', color: '#777777', ground: '#000000', text: '#FFFFFF' } as const;
  expect(evaluate(surface)).toMatchObject({ label: 'text on · AA-lg', verdict: 'large' });
});
