/*
 * Adds tests to a day of the diary and takes them away again, with a picture or with the result
 * alone. Both ways of adding meet in addTest, which writes the test into the day's log. The
 * picture lies in a table of its own under the test's id, so the two have to be stored and removed
 * together.
 */
import { randomUUID } from 'node:crypto';

import type { TestPhoto } from '@ambrel/api-client';
import { TestPhotoType } from '@ambrel/domain';
import { z } from 'zod';

import { body, form, own, refuse, routes, type Call } from '../http';
import { pictureFile, pictures } from '../pictures/pictures';
import { realDay } from './dailyLogRoutes';
import { dailyLogs, emptyLog } from './dailyLogs';
import { withPictureLink } from './testPhotos';

const lineIntensity = z.int().min(0).max(100);
const resultSchema = z.object({
  testType: z.enum(TestPhotoType),
  lineIntensity: lineIntensity.nullish(),
  notes: z.string().max(500).nullish(),
});
/**
 * optional() stands outside of the conversion: a field left out stays undefined and doesn't become
 * NaN.
 */
const photoSchema = resultSchema.extend({
  photo: pictureFile,
  lineIntensity: z.coerce.number().pipe(lineIntensity).optional(), // forms speak in texts
});

export function testPhotoRoutes() {
  return routes()
    .post('/daily-logs/:date/test-photos', async (call) => {
      const date = realDay(call.req.param('date'));
      const { photo, ...result } = await form(call, photoSchema);
      // The test comes first, because its new id is the key of the picture.
      const test = addTest(call, date, result);
      own(call, pictures).put(test.id, photo);
      return call.json(withPictureLink(call, test), 201);
    })
    .post('/daily-logs/:date/test-results', async (call) => {
      const date = realDay(call.req.param('date'));
      return call.json(addTest(call, date, await body(call, resultSchema)), 201);
    })
    .delete('/daily-logs/test-photos/:id', (call) => {
      const id = call.req.param('id');
      const logs = own(call, dailyLogs);
      // The path names no day, so the caller's logs are searched for the one that holds the test.
      const log = logs.list().find(({ testPhotos }) => testPhotos.some((test) => test.id === id));
      if (!log) return refuse(404, 'There is no such test');

      logs.put(log.date, { ...log, testPhotos: log.testPhotos.filter((test) => test.id !== id) });
      own(call, pictures).remove(id);
      return call.body(null, 204);
    });
}

/**
 * Creates the day's log if there is none yet, and puts the new test behind the others.
 */
function addTest(call: Call, date: string, result: z.output<typeof resultSchema>): TestPhoto {
  const logs = own(call, dailyLogs);
  const log = logs.get(date) ?? emptyLog(date);
  // An intensity of 0 is a result and survives the ??, while empty notes become null through the
  // ||.
  const test = {
    id: randomUUID(),
    testType: result.testType,
    imageUrl: '',
    lineIntensity: result.lineIntensity ?? null,
    notes: result.notes || null,
  };
  logs.put(date, { ...log, testPhotos: [...log.testPhotos, test] });
  return test;
}
