import type { LocalFile } from './localFile';

/** What stands for the file in a form. The phone's own network layer reads it by its address. */
export const toFormPart = async (file: LocalFile): Promise<Blob> => file as unknown as Blob;
