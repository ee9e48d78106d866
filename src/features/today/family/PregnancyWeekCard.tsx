/** Which week of her pregnancy this is. */
export function PregnancyWeekCard() {
  return null;
}
