/*
 * Asks Apple who she is and draws the button that starts it. A finished sign-in is reduced to the
 * identity token and the two names, and the answer "cancelled" stands for a closed question. Other
 * failures go on to the caller.
 */
import * as Apple from 'expo-apple-authentication';

import type { AppleButtonProps } from './appleSignIn';
import type { AppleAnswer } from './identityAnswers';

export const appleSignIn = {
  isAvailable: true,

  async ask(): Promise<AppleAnswer> {
    try {
      const { identityToken, fullName } = await Apple.signInAsync({
        requestedScopes: [Apple.AppleAuthenticationScope.EMAIL, Apple.AppleAuthenticationScope.FULL_NAME],
      });
      // Apple tells the name only when she first signs in to the app, so on later sign-ins both
      // names are null.
      return {
        identityToken,
        givenName: fullName?.givenName ?? null,
        familyName: fullName?.familyName ?? null,
      };
    } catch (failure) {
      if ((failure as { code?: string }).code === 'ERR_REQUEST_CANCELED') return 'cancelled';
      throw failure;
    }
  },
};

/** Apple wants its own button. */
export function AppleButton({ cornerRadius, onPress }: AppleButtonProps) {
  return (
    <Apple.AppleAuthenticationButton
      buttonType={Apple.AppleAuthenticationButtonType.CONTINUE}
      buttonStyle={Apple.AppleAuthenticationButtonStyle.BLACK}
      cornerRadius={cornerRadius}
      onPress={onPress}
      style={{ width: '100%', height: 48 }}
    />
  );
}
