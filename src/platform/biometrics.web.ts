/** In the browser a plain yes-or-no question stands in for the finger. */
export const biometrics = {
  isAvailable: async (): Promise<boolean> => true,
  authenticate: async (promptMessage = 'Authenticate to continue'): Promise<boolean> =>
    window.confirm(promptMessage),
};
