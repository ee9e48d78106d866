import { biometrics } from '@/platform/biometrics';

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
  const hasPassed = await biometrics.authenticate(promptMessage).catch(() => false);
  if (hasPassed) timesPassed += 1;
  return hasPassed;
}
