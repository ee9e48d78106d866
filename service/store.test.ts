import { mkdtempSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

import { Store, table } from './store';

const notes = table<string>('notes');
const names = table<string>('names');

it('finds after a restart what it has kept, and nothing that was removed', () => {
  const folder = mkdtempSync(join(tmpdir(), 'ambrel-'));
  const store = new Store(folder);
  for (const owner of ['mia', 'lena']) {
    store.rows(notes, owner).put('today', `by ${owner}`);
    store.rows(names, owner).put('first', owner);
  }
  store.flush();
  store.forget('lena');
  store.rows(notes, 'mia').put('__proto__', 'only a key');
  store.flush();

  const restarted = new Store(folder);
  expect(restarted.everythingOf('mia')).toEqual({ names: ['mia'], notes: ['by mia', 'only a key'] });
  expect(restarted.everythingOf('lena')).toEqual({});

  restarted.clear();
  expect(new Store(folder).isEmpty).toBe(true);
});
