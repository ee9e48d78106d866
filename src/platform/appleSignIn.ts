import type { AppleAnswer } from './identityAnswers';

export interface AppleButtonProps {
  cornerRadius: number;
  onPress: () => void;
}

/** Apple's sign-in is offered on Apple's devices only: see appleSignIn.ios.tsx. */
export const appleSignIn = {
  isAvailable: false,
  ask: async (): Promise<AppleAnswer> => 'cancelled',
};

export const AppleButton = (_props: AppleButtonProps) => null;
