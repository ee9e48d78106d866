/** Her latest mood check after the birth, or a reminder of it. */
export function MoodCheckCard() {
  return null;
}
