import { shareFile } from '@/platform/shareFile';
import { deleteTemporaryFile, writeTemporaryFile } from '@/platform/temporaryFile';

const READING_TIME_MS = 5 * 60_000;
const deletions = new Map<string, ReturnType<typeof setTimeout>>();

/**
 * Hands a document of hers to an app that she chooses. Nothing tells when that app has read it, so the file is left to
 * it for a while; what is shared next under the same name takes its place.
 */
export async function shareDocument(document: Parameters<typeof writeTemporaryFile>[0]): Promise<void> {
  clearTimeout(deletions.get(document.name)); // it would take away the new one
  const file = await writeTemporaryFile(document);
  deletions.set(
    document.name,
    setTimeout(() => deleteTemporaryFile(file), READING_TIME_MS),
  );
  await shareFile(file);
}
