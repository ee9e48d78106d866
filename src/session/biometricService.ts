import { onReturnToForeground, untilInFront } from '@/platform/appState';
import { biometrics } from '@/platform/biometrics';

const LATE_ANSWER_MS = 1000;

let openQuestion: Promise<boolean> | null = null;
let timesPassed = 0;

/**
 * Asks whether it is she who holds the phone. On some phones the question itself sends the app to the background. So
 * that the return from there doesn't raise the next question, the app lock can see what was asked and answered.
 */
export const biometricService = {
  isAvailable: biometrics.isAvailable,

  /** True when she passed. A question that breaks counts as not passed. */
  authenticate(promptMessage?: string): Promise<boolean> {
    const question = ask(promptMessage).finally(() => {
      if (openQuestion === question) openQuestion = null;
    });
    openQuestion = question;
    return question;
  },

  openQuestion: () => openQuestion,
  timesPassed: () => timesPassed,
};

async function ask(promptMessage?: string): Promise<boolean> {
  const hasPassed = await askInFront(promptMessage);
  if (hasPassed) timesPassed += 1;
  return hasPassed;
}

/** The phone shows the question only to an open app. One that was lost as she left is asked again when she is back. */
async function askInFront(promptMessage?: string): Promise<boolean> {
  await untilInFront();
  let stopWatching = () => {};
  const lost = new Promise<'lost'>((resolve) => {
    stopWatching = onReturnToForeground(() => setTimeout(resolve, LATE_ANSWER_MS, 'lost'));
  });
  const answer = await Promise.race([biometrics.authenticate(promptMessage).catch(() => false), lost]);
  stopWatching();
  return answer === 'lost' ? askInFront(promptMessage) : answer;
}
