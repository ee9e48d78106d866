import * as LocalAuthentication from 'expo-local-authentication';

export const biometrics = {
  async isAvailable(): Promise<boolean> {
    return (await LocalAuthentication.hasHardwareAsync()) && (await LocalAuthentication.isEnrolledAsync());
  },

  /**
   * Asks for a finger or a face, or for the device's passcode instead. True when it was given, or when the phone has no
   * lock of its own any more: then it can't ask, and whoever took the lock off has passed it.
   */
  async authenticate(promptMessage = 'Authenticate to continue'): Promise<boolean> {
    // Android shows none to an app that is being left. That question stays open, and no other is shown before it ends.
    await LocalAuthentication.cancelAuthenticate();
    const result = await LocalAuthentication.authenticateAsync({
      promptMessage,
      fallbackLabel: 'Use passcode',
      disableDeviceFallback: false,
    });
    return result.success || result.error === 'not_enrolled';
  },
};
