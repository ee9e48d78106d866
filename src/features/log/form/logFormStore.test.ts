import type { DailyLog, TestPhoto } from '@ambrel/api-client';
import { TestPhotoType } from '@ambrel/domain';

import { createLogFormStore, isUnsaved, isWorthKeeping } from './logFormStore';

const aTest = (id: string, key: string): TestPhoto => ({
  id,
  testType: TestPhotoType.PREGNANCY,
  imageUrl: `https://pictures.example/${id}?key=${key}`,
  lineIntensity: null,
  notes: null,
});
const aLog = (log: Partial<DailyLog>) => ({ symptoms: [], moods: [], testPhotos: [], ...log }) as DailyLog;
const open = (log: Partial<DailyLog>) => createLogFormStore('2026-03-02', aLog(log));

it('takes in what arrives, a fresh picture address included, wherever she has not changed the day', () => {
  const store = open({ notes: 'from the cache', testPhotos: [aTest('a', 'old')] });
  store.fields.setNotes('hers');
  store.fields.updateTestPhoto({ index: 0, field: 'lineIntensity', value: 9 });
  store.follow(
    aLog({ notes: 'newer', temperature: 36.6, testPhotos: [aTest('b', 'new'), aTest('a', 'new')] }),
  );

  const [a, b] = [aTest('a', 'new'), aTest('b', 'new')];
  expect(store.getState().form).toMatchObject({
    notes: 'hers',
    temperature: '36.6',
    testPhotos: [
      { id: 'a', uri: a.imageUrl, lineIntensity: 9 },
      { id: 'b', uri: b.imageUrl },
    ],
  });
});

it('keeps the picture that she has chosen while the last one was on its way', () => {
  const store = createLogFormStore('2026-03-02', null);
  const entry = { uri: 'file:///1.jpg', testType: TestPhotoType.PREGNANCY, lineIntensity: 5, notes: '' };
  store.fields.addTestPhoto(entry);
  store.fields.updateTestPhoto({ index: 0, field: 'uri', value: 'file:///2.jpg' });

  expect(store.adoptTest(entry, aTest('a', 'new'))).toBe(true);
  expect(store.getState().form.testPhotos).toMatchObject([{ id: 'a', uri: 'file:///2.jpg' }]);

  store.fields.removeTestPhoto(0);
  expect(store.adoptTest(entry, aTest('b', 'new'))).toBe(false);
});

it('has nothing unsaved once the service has a test as she entered it', () => {
  const store = open({});
  const entry = { testType: TestPhotoType.PREGNANCY, uri: 'file:///1.jpg', lineIntensity: 5, notes: '' };
  store.fields.addTestPhoto(entry);
  store.adoptTest(entry, aTest('a', 'new'));
  expect(isWorthKeeping(store.getState())).toBe(false);
});

it('keeps what she takes back while it is being saved', () => {
  const store = open({});
  store.fields.setNotes('too much');
  store.send();
  store.fields.setNotes('');
  store.markStored(aLog({ notes: 'too much' }));
  expect(store.getState().form.notes).toBe('');
  expect(isUnsaved(store.getState())).toBe(true);
});

it('takes nothing for hers that came from elsewhere while she saved', () => {
  const store = open({});
  store.fields.setNotes('hers');
  store.send();
  store.follow(aLog({ temperature: 36.8 }));
  store.markStored(aLog({ notes: 'hers', temperature: 36.1 }));
  expect(isWorthKeeping(store.getState())).toBe(false);
});

it('discards what she has changed, but not what a save is taking along', () => {
  const store = open({});
  store.fields.setNotes('saved');
  store.send();
  store.fields.setNotes('too much');
  store.discard();
  expect(isUnsaved(store.getState())).toBe(false);
  expect(store.getState().form.notes).toBe('saved');

  store.setState({ sending: null });
  store.discard();
  expect(store.getState().form.notes).toBe('');
});

it('brings back a draft, but never over what was stored later', () => {
  const before = open({});
  before.fields.setNotes('draft');
  before.fields.setTemperature('36,');
  const draft = before.getState();

  const store = open({}); // as the phone remembers the day
  store.restore(draft);
  expect(store.getState().isRestored).toBe(true);
  store.follow(aLog({ notes: 'from her tablet', moods: [{ type: 'SAD', intensity: 5 }] }));
  const { form } = store.getState();
  expect(form).toMatchObject({ notes: 'from her tablet', temperature: '36,', moods: new Map([['SAD', 5]]) });
});

it('brings back no test whose answer got lost before the app was closed', () => {
  const before = open({});
  const entry = { testType: TestPhotoType.PREGNANCY, uri: 'file:///1.jpg', lineIntensity: 5, notes: '' };
  before.fields.addTestPhoto(entry);
  before.fields.addTestPhoto({ ...entry, testType: TestPhotoType.OVULATION }); // not sent yet

  const store = open({ testPhotos: [aTest('a', 'new')] });
  store.restore(before.getState());
  expect(store.getState().form.testPhotos).toMatchObject([{ id: 'a' }, { testType: 'OVULATION' }]);
});
