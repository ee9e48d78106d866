import { File, Paths } from 'expo-file-system';

import type { LocalFile } from './localFile';

interface NewFile {
  /** Takes the place of an earlier file of this name. */
  name: string;
  type: string;
  content: string | ArrayBuffer | Blob;
}

/** A file for another app or a player to read. The phone may clear it away; what is private is deleted after use. */
export async function writeTemporaryFile({ name, type, content }: NewFile): Promise<LocalFile> {
  const file = new File(Paths.cache, name);
  if (content instanceof Blob) file.write(await toBase64(content), { encoding: 'base64' });
  else file.write(typeof content === 'string' ? content : new Uint8Array(content));
  return { uri: file.uri, name, type };
}

export function deleteTemporaryFile({ uri }: Pick<LocalFile, 'uri'>): void {
  const file = new File(uri);
  if (file.exists) file.delete();
}

/** Empties the cache: besides our own files, the pictures that she chose or looked at and what she recorded. */
export function deleteAllTemporaryFiles(): void {
  for (const entry of Paths.cache.list()) {
    try {
      entry.delete();
    } catch {
      // in use, or gone already; the others still go
    }
  }
}

/** The phone's blobs can be read only this way. */
const toBase64 = (blob: Blob): Promise<string> =>
  new Promise((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve((reader.result as string).split(',')[1] ?? '');
    reader.onerror = () => reject(reader.error ?? new Error('The file could not be read'));
    reader.readAsDataURL(blob);
  });
