// The camera, the picture library, other people's sign-ins and the phone's own questions are apps of their own: asking
// them sends ours to the background, though she has not left it.

const MAX_DURATION_MS = 2 * 60_000;

/** One answer may take several of them in a row: whether we may use the camera, the camera itself, the cropping. */
const MAX_CHANGE_MS = 3000;

interface Trip {
  begunAt: number;
  /** When she was last seen in between. */
  backAt?: number;
}

let trip: Trip | null = null;

/** Waits for another app's answer. */
export async function askOtherApp<Answer>(ask: () => Promise<Answer>): Promise<Answer> {
  const thisTrip = { begunAt: Date.now() };
  trip = thisTrip;
  try {
    return await ask();
  } finally {
    if (trip === thisTrip) trip = null;
  }
}

/** Asked as she leaves. Tells, once she is back, whether she had only been in the other app that was asked. */
export function watchOtherApp(): () => boolean {
  const thisTrip = trip;
  const isOver = !thisTrip || (thisTrip.backAt && Date.now() - thisTrip.backAt > MAX_CHANGE_MS);
  return () => {
    if (isOver || Date.now() - thisTrip.begunAt > MAX_DURATION_MS) return false;
    thisTrip.backAt = Date.now();
    return true;
  };
}
