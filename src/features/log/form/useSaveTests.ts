import {
  useCreateTestResult,
  useDeleteTestPhoto,
  useUploadTestPhoto,
  type TestPhoto,
} from '@ambrel/api-client';
import { useRef } from 'react';

import type { LogFormStore } from './logFormStore';
import { toTestEntry, type LogTestEntry } from './logFormValue';

/** Sends the tests that the service doesn't have yet, or has otherwise. It can't change a test, only take a new one. */
export function useSaveTests({ date, store }: { date: string; store: LogFormStore }) {
  const { mutateAsync: uploadPhoto } = useUploadTestPhoto();
  const { mutateAsync: createResult } = useCreateTestResult();
  const { mutateAsync: deleteTest } = useDeleteTestPhoto();
  /** Tests that others have replaced. One that could not be deleted is tried again at the next save. */
  const outdated = useRef(new Set<string>());

  const post = async (entry: LogTestEntry) => {
    const { uri, testType, lineIntensity, notes } = entry;
    const result = { date, testType, lineIntensity, notes: notes || null };
    const photo = uri && { uri, type: 'image/jpeg', name: `test-photo-${Date.now()}.jpg` };
    const stored = photo ? await uploadPhoto({ ...result, photo }) : await createResult(result);

    if (entry.id && entry.id !== stored.id) outdated.current.add(entry.id);
    if (!store.adoptTest(entry, stored)) outdated.current.add(stored.id);
  };

  const deleteOutdated = async (id: string) => {
    await deleteTest(id);
    outdated.current.delete(id);
  };

  return async (entries: LogTestEntry[], stored: TestPhoto[]) => {
    await allSettled(entries.filter((entry) => needsUpload(entry, stored)).map(post));
    await allSettled([...outdated.current].map(deleteOutdated));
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
