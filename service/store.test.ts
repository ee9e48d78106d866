/*
 * Checks what the store leaves in its folder and that a folder serves one running service. Each
 * test has a fresh temporary folder, and a second `Store` on it plays the service after a restart,
 * since it knows only what the files hold.
 */
import { mkdirSync, mkdtempSync, readdirSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

import { lockFolder } from './folderLock';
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
  // Puts lena's records on the disk first, so that forgetting her has to take them out of the
  // files too.
  store.flush();
  store.forget('lena');
  // A plain assignment to this key would set the prototype and keep no record.
  store.rows(notes, 'mia').put('__proto__', 'only a key');
  store.flush();

  const restarted = new Store(folder);
  expect(restarted.everythingOf('mia')).toEqual({ names: ['mia'], notes: ['by mia', 'only a key'] });
  expect(restarted.everythingOf('lena')).toEqual({});

  restarted.clear();
  restarted.flush();
  expect(new Store(folder).everythingOf('mia')).toEqual({});
});

it('goes on without a damaged file, names it and keeps it', () => {
  const told = jest.spyOn(console, 'error').mockImplementation();
  const folder = mkdtempSync(join(tmpdir(), 'ambrel-'));
  // Breaks off in the middle of a string, so it can't be parsed.
  writeFileSync(join(folder, 'notes.json'), '{"mia": {"today": "by m');
  writeFileSync(join(folder, 'names.json'), '{"mia": {"first": "mia"}}');

  expect(new Store(folder).everythingOf('mia')).toEqual({ names: ['mia'] });
  expect(told.mock.calls[0]![0]).toContain('notes.json');
  expect(readdirSync(folder)).toContainEqual(expect.stringMatching(/^notes\.json\.damaged/));
});

it('shares a folder with no other running service', () => {
  const folder = mkdtempSync(join(tmpdir(), 'ambrel-'));
  // The parent process surely runs as long as the test does.
  writeFileSync(join(folder, 'in-use-by'), String(process.ppid));
  expect(() => lockFolder(folder)).toThrow(String(process.ppid));

  writeFileSync(join(folder, 'in-use-by'), '4194305'); // no process has a number that high
  expect(() => lockFolder(folder)).not.toThrow();
});

it('changes no table on the disk when one of them finds no room there', () => {
  const folder = mkdtempSync(join(tmpdir(), 'ambrel-'));
  mkdirSync(join(folder, 'notes.json.new')); // nothing can be written in its place
  const store = new Store(folder);
  // This table comes first, so its new file is already written when the other one fails. It must
  // not have taken the place of the old file by then.
  store.rows(names, 'mia').put('first', 'Mia');
  store.rows(notes, 'mia').put('today', 'a heavy head');
  expect(() => store.flush()).toThrow();
  expect(new Store(folder).everythingOf('mia')).toEqual({});
});
