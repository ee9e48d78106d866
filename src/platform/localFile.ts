/** A file on this device, as the picker, the camera or the recorder names it. */
export interface LocalFile {
  uri: string;
  name: string;
  type: string;
}
