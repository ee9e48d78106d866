/** Her personality type, or the way to the test. */
export function MbtiCard() {
  return null;
}
