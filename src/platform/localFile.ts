/** A file on this device, as the picker, the camera or the recorder names it. */
export interface LocalFile {
  uri: string;
  name: string;
  type: string;
}

/** A picture under a name of ours. What the phone calls it says nothing to anyone, or too much. */
export function pictureNamed(newName: string, { uri, name }: LocalFile): LocalFile {
  const extension = /\.([^.]+)$/.exec(name)?.[1]?.toLowerCase() ?? 'jpeg';
  const type = extension === 'png' || extension === 'webp' ? extension : 'jpeg';
  return { uri, name: `${newName}.${extension}`, type: `image/${type}` };
}
