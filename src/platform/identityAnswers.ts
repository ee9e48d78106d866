// What signing in with Google or Apple answers. A failure is thrown; to have cancelled is an answer, not a failure.

export type GoogleAnswer = 'cancelled' | { idToken: string | null };

export type AppleAnswer =
  'cancelled' | { identityToken: string | null; givenName: string | null; familyName: string | null };
