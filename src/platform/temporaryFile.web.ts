import type { LocalFile } from './localFile';

interface NewFile {
  name: string;
  type: string;
  content: string | ArrayBuffer | Blob;
}

/** A file that lives in the page's memory until it is deleted. */
export async function writeTemporaryFile({ name, type, content }: NewFile): Promise<LocalFile> {
  return { uri: URL.createObjectURL(new Blob([content], { type })), name, type };
}

export const deleteTemporaryFile = ({ uri }: Pick<LocalFile, 'uri'>): void => URL.revokeObjectURL(uri);

/** They go with the page. */
export function deleteAllTemporaryFiles(): void {}
