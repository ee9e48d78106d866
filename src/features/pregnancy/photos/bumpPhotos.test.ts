/*
 * Pins down which photo stands for a week and how a picked picture is renamed. The type goes in
 * empty, so the expected one has to come from the extension.
 */
import { pictureNamed } from '@/platform/localFile';
import { newestPhotos } from './newestPhotos';

it('shows the newest photo of each week, and of two equally new ones the first', () => {
  const photo = (id: string, week: number, createdAt: string) => ({ id, week, createdAt, imageUrl: id });
  const photos = [
    photo('late', 12, '2026-03-05T10:00:00Z'),
    photo('early', 12, '2026-03-05T11:00:00+02:00'),
    photo('first', 7, '2026-01-01T10:00:00Z'),
    photo('second', 7, '2026-01-01T10:00:00Z'),
  ];
  // The early one reads 11:00 but is 09:00 in UTC, an hour before the late one: comparing the
  // texts would pick wrongly.
  expect(newestPhotos(photos).map(({ id }) => id)).toEqual(['first', 'late']);
});

it.each([
  ['IMG_1.PNG', 'bump-photo-week-7.png', 'image/png'],
  ['a.b.webp', 'bump-photo-week-7.webp', 'image/webp'],
  ['photo.heic', 'bump-photo-week-7.heic', 'image/jpeg'],
  ['photo', 'bump-photo-week-7.jpeg', 'image/jpeg'],
])('sends %s as %s', (picked, name, type) => {
  const uri = 'file:///x';
  expect(pictureNamed('bump-photo-week-7', { uri, name: picked, type: '' })).toEqual({ uri, name, type });
});
