import { toMp3, type Note } from './mp3';

const MAX_WORDS = 60;
const VOICE_HZ = 190;

/** The service has no voice of its own: it hums the text, a note for each syllable, so that there is a sound to play. */
export function speak(text: string): Buffer {
  const words = text.match(/[\p{L}\p{N}']+|[.,!?;:\n]/gu) ?? [];
  return toMp3(words.slice(0, MAX_WORDS).flatMap(notesOf));
}

function notesOf(word: string): Note[] {
  if (/^\W$/.test(word)) return [{ hertz: 0, seconds: 0.25 }];
  const syllables = word.match(/[aeiouy]+/gi) ?? [word];
  return [
    ...syllables.map((vowels) => ({
      hertz: VOICE_HZ + (vowels.toLowerCase().charCodeAt(0) % 7) * 20,
      seconds: 0.1 + vowels.length * 0.05,
    })),
    { hertz: 0, seconds: 0.05 },
  ];
}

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
