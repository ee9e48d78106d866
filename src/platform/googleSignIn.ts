import { TurboModuleRegistry } from 'react-native';

import { GOOGLE_IOS_CLIENT_ID, GOOGLE_WEB_CLIENT_ID } from './buildSettings';
import { askOtherApp } from './otherApp';
import type { GoogleAnswer } from './identityAnswers';

type Choice = { type: 'success'; data: { idToken: string | null } } | { type: 'cancelled' };

export const googleSignIn = {
  /** Only in a build that Google knows by a client identifier. */
  isAvailable: (): boolean =>
    Boolean(GOOGLE_WEB_CLIENT_ID || GOOGLE_IOS_CLIENT_ID) &&
    TurboModuleRegistry.get('RNGoogleSignin') !== null,

  /** Lets her choose one of her Google accounts. Fails where the phone lacks Google's services. */
  async ask(): Promise<GoogleAnswer> {
    // Google's library breaks while it loads in a build without its native half, so it waits for the first press.
    // eslint-disable-next-line @typescript-eslint/no-require-imports
    const { GoogleSignin } = require('@react-native-google-signin/google-signin');
    GoogleSignin.configure({
      ...(GOOGLE_WEB_CLIENT_ID && { webClientId: GOOGLE_WEB_CLIENT_ID }),
      ...(GOOGLE_IOS_CLIENT_ID && { iosClientId: GOOGLE_IOS_CLIENT_ID }),
      offlineAccess: false,
    });
    await GoogleSignin.hasPlayServices();
    await GoogleSignin.signOut(); // or Google takes the last account, whoever holds the phone now
    const choice: Choice = await askOtherApp(GoogleSignin.signIn);
    return choice.type === 'cancelled' ? 'cancelled' : { idToken: choice.data.idToken };
  },
};
