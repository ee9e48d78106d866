import { readFileSync } from 'node:fs';
import { join } from 'node:path';

/** The service has no voice of its own: whatever the text, it hums, so that there is a sound to play. */
export const speak = (): Buffer => readFileSync(join(__dirname, 'hum.mp3'));

const DEFAULT_QUESTION = 'What did I log today?';

/** The service has no ears either. A file of plain text is taken at its word; for sound it hears a harmless question. */
export async function hear(recording: File): Promise<string> {
  try {
    const text = new TextDecoder('utf-8', { fatal: true }).decode(await recording.arrayBuffer()).trim();
    return text === '' || /\p{Cc}/u.test(text) ? DEFAULT_QUESTION : text;
  } catch {
    return DEFAULT_QUESTION;
  }
}
