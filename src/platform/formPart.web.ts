import type { LocalFile } from './localFile';

/** What stands for the file in a form. The browser sends only what has been read. */
export async function toFormPart({ uri, type }: LocalFile): Promise<Blob> {
  const content = await (await fetch(uri)).arrayBuffer();
  return new Blob([content], { type });
}
