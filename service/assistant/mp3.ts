// The smallest MP3 writer that does the job: one voice, pure tones. A frame says how loud each of 576 frequencies is for
// 24 milliseconds, so a tone needs no sound wave to be worked out; it is one frequency that is on.

export interface Note {
  /** 0 is a pause. */
  hertz: number;
  seconds: number;
}

const SAMPLE_RATE = 24_000;
const FREQUENCIES = 576;
const FRAME_SECONDS = FREQUENCIES / SAMPLE_RATE;
const FRAME_BYTES = 96;
const LOUDNESS = 200;

/** MPEG-2 layer III, no checksum; 32 kbit/s at 24 kHz; one channel. */
const HEADER = bits([0xfff3, 16], [0x44, 8], [0xc0, 8]);

// how the code table in use writes a pair of neighbouring frequencies
const BOTH_OFF = '1';
const FIRST_ON = '01';
const SECOND_ON = '001';

export function toMp3(notes: Note[]): Buffer {
  const frames = notes.flatMap(({ hertz, seconds }) =>
    Array.from({ length: Math.max(Math.round(seconds / FRAME_SECONDS), 1) }, (_, index) =>
      frame(hertz, index),
    ),
  );
  return Buffer.concat(frames);
}

function frame(hertz: number, index: number): Buffer {
  const line = Math.round((hertz / (SAMPLE_RATE / 2)) * FREQUENCIES);
  const tone = hertz === 0 ? '' : toneOn(line, index);
  const pairs = hertz === 0 ? 0 : Math.floor(line / 2) + 1;
  const description = bits(
    [0, 9], // this frame borrows no room from those before it
    [tone.length, 12],
    [pairs, 9],
    [LOUDNESS, 8],
    [0, 10], // all frequencies alike, one long window
    [0b00001_00001_00001, 15], // the code table, for each third of the frequencies
    [0, 9],
  );
  return toBytes(HEADER + description + tone);
}

function toneOn(line: number, index: number): string {
  // from frame to frame the wave has gone on by a quarter turn more than a half or a whole one
  const isNegative = (line % 2 === 0 ? [0, 0, 1, 1] : [0, 1, 1, 0])[index % 4]!;
  return BOTH_OFF.repeat(Math.floor(line / 2)) + (line % 2 === 0 ? FIRST_ON : SECOND_ON) + isNegative;
}

function bits(...fields: [value: number, width: number][]): string {
  return fields.map(([value, width]) => value.toString(2).padStart(width, '0')).join('');
}

function toBytes(text: string): Buffer {
  const frame = Buffer.alloc(FRAME_BYTES);
  text.match(/.{1,8}/g)!.forEach((byte, index) => frame.writeUInt8(parseInt(byte.padEnd(8, '0'), 2), index));
  return frame;
}
