/**
 * Accepts the same calls as on the phone and does nothing.
 */
const nothing = () => {};

export const haptics = {
  light: nothing,
  medium: nothing,
  success: nothing,
  warning: nothing,
  error: nothing,
  selection: nothing,
};
