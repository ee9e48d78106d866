import type { DailyLog, TestPhoto } from '@ambrel/api-client';
import { TestPhotoType } from '@ambrel/domain';

import { createLogFormStore } from './logFormStore';
import { digestOf, toLogForm } from './logFormValue';

const aTest = (id: string, key: string): TestPhoto => ({
  id,
  testType: TestPhotoType.PREGNANCY,
  imageUrl: `https://pictures.example/${id}?key=${key}`,
  lineIntensity: null,
  notes: null,
});
const aLog = (log: Partial<DailyLog>) => ({ symptoms: [], moods: [], testPhotos: [], ...log }) as DailyLog;
const addresses = (store: ReturnType<typeof createLogFormStore>) =>
  store.getState().form.testPhotos.map(({ uri }) => uri);

it('takes over what the service answers until she changes something, and then only fresh picture addresses', () => {
  const store = createLogFormStore(toLogForm(aLog({ notes: 'from the cache' })));
  store.follow(aLog({ notes: 'newer', testPhotos: [aTest('a', 'old'), aTest('b', 'old')] }));
  expect(store.getState().form.notes).toBe('newer');

  store.fields.setNotes('hers');
  store.follow(aLog({ notes: 'newest', testPhotos: [aTest('b', 'new'), aTest('a', 'new')] }));
  expect(store.getState().form.notes).toBe('hers');
  expect(addresses(store)).toEqual([
    'https://pictures.example/a?key=new',
    'https://pictures.example/b?key=new',
  ]);
});

it('keeps the picture that she has chosen while the last one was on its way', () => {
  const store = createLogFormStore(toLogForm(null));
  const entry = { uri: 'file:///1.jpg', testType: TestPhotoType.PREGNANCY, lineIntensity: 5, notes: '' };
  store.fields.addTestPhoto(entry);
  store.fields.updateTestPhoto({ index: 0, field: 'uri', value: 'file:///2.jpg' });

  expect(store.adoptTest(entry, aTest('a', 'new'))).toBe(true);
  expect(store.getState().form.testPhotos).toMatchObject([{ id: 'a', uri: 'file:///2.jpg' }]);

  store.fields.removeTestPhoto(0);
  expect(store.adoptTest(entry, aTest('b', 'new'))).toBe(false);
});

it('brings back what she typed while a save was on its way, with the tests that are stored by now', () => {
  const before = createLogFormStore(toLogForm(null));
  before.fields.setNotes('saved');
  before.markStored(aLog({ notes: 'saved' }));
  before.fields.setNotes('saved, and more');
  const { form, stored } = before.getState();

  const after = createLogFormStore(toLogForm(aLog({ notes: 'saved', testPhotos: [aTest('a', 'new')] })));
  expect(after.restore({ form, basis: digestOf(stored) })).toBe(true);
  after.follow(aLog({ notes: 'saved', testPhotos: [aTest('a', 'newer')] }));
  expect(after.getState().form.notes).toBe('saved, and more');
  expect(addresses(after)).toEqual(['https://pictures.example/a?key=newer']);

  after.follow(aLog({ notes: 'from her tablet' }));
  expect(after.getState().form.notes).toBe('from her tablet');
});
