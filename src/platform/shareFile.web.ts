import type { LocalFile } from './localFile';

export const canShareFiles = async (): Promise<boolean> => true;

/** In the browser a file is downloaded. What she does with it then is up to her. */
export async function shareFile({ uri, name }: LocalFile): Promise<void> {
  const link = document.createElement('a');
  link.href = uri;
  link.download = name;
  link.click();
}

export const sharePicture = (picture: LocalFile, _message: string): Promise<void> => shareFile(picture);
