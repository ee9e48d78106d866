/** Her baby, and the sheet that edits its record. */
export function BabyProfileCard() {
  return null;
}
