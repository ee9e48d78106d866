import {
  useCreateTestResult,
  useDeleteTestPhoto,
  useUploadTestPhoto,
  type TestPhoto,
} from '@ambrel/api-client';

import { useLogFormStore } from './LogFormContext';
import { toTestEntry, type LogTestEntry } from './logFormValue';

/** Sends the tests that the service doesn't have yet, or has otherwise. It can't change a test, only take a new one. */
export function useSaveTests() {
  const store = useLogFormStore();
  const { mutateAsync: uploadPhoto } = useUploadTestPhoto();
  const { mutateAsync: createResult } = useCreateTestResult();
  const { mutateAsync: deleteTest } = useDeleteTestPhoto();
  const { date, outdatedTests } = store;

  const post = async (entry: LogTestEntry) => {
    const { uri, testType, lineIntensity, notes } = entry;
    const result = { date, testType, lineIntensity, notes: notes || null };
    const photo = uri && { uri, type: 'image/jpeg', name: `test-photo-${Date.now()}.jpg` };
    const stored = photo ? await uploadPhoto({ ...result, photo }) : await createResult(result);

    if (entry.id && entry.id !== stored.id) outdatedTests.add(entry.id);
    if (!store.adoptTest(entry, stored)) outdatedTests.add(stored.id);
  };

  const deleteOutdated = async (id: string) => {
    await deleteTest(id);
    outdatedTests.delete(id);
  };

  return async (entries: LogTestEntry[], stored: TestPhoto[]) => {
    await allSettled(entries.filter((entry) => needsUpload(entry, stored)).map(post));
    await allSettled([...outdatedTests].map(deleteOutdated));
  };
}

/** What another device has deleted meanwhile is not sent either: it would come back. */
function needsUpload(entry: LogTestEntry, stored: TestPhoto[]): boolean {
  if (!entry.id) return true;
  const known = stored.find(({ id }) => id === entry.id);
  if (!known) return false;
  const { lineIntensity, notes } = toTestEntry(known);
  const hasNewPicture = entry.uri !== null && !/^https?:/i.test(entry.uri);
  return hasNewPicture || entry.lineIntensity !== lineIntensity || entry.notes !== notes;
}

/** Waits for all of them, then fails if one has failed. */
async function allSettled(calls: Promise<unknown>[]): Promise<void> {
  const outcomes = await Promise.allSettled(calls);
  const failed = outcomes.find(({ status }) => status === 'rejected');
  if (failed) throw (failed as PromiseRejectedResult).reason;
}
