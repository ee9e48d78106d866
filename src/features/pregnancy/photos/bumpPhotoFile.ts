import type { LocalFile } from '@/platform/localFile';

/** What the phone calls the picture says nothing to anyone. */
export function bumpPhotoFile({ uri, name }: LocalFile, week: number): LocalFile {
  const extension = /\.([^.]+)$/.exec(name)?.[1]?.toLowerCase() ?? 'jpeg';
  const type = extension === 'png' || extension === 'webp' ? extension : 'jpeg';
  return { uri, name: `bump-photo-week-${week}.${extension}`, type: `image/${type}` };
}
