import { shareFile } from '@/platform/shareFile';
import { deleteTemporaryFile, writeTemporaryFile } from '@/platform/temporaryFile';

const READING_TIME_MS = 5 * 60_000;

/**
 * Hands a document of hers to an app that she chooses. Nothing tells when that app has read it, so the file is left to
 * it for a while; what is shared next under the same name takes its place.
 */
export async function shareDocument(document: Parameters<typeof writeTemporaryFile>[0]): Promise<void> {
  const file = await writeTemporaryFile(document);
  setTimeout(() => deleteTemporaryFile(file), READING_TIME_MS);
  await shareFile(file);
}
