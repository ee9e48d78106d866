import type { GoogleAnswer } from './identityAnswers';

/**
 * The browser build is for development and tests. There is a Google account in it when a test has put an identity of the
 * local service here.
 */
const testIdentity = () => localStorage.getItem('test:google-identity');

export const googleSignIn = {
  isAvailable: (): boolean => testIdentity() !== null,
  ask: async (): Promise<GoogleAnswer> => ({ idToken: testIdentity() }),
};
