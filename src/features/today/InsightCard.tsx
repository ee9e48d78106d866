export function InsightCard() {
  return null;
}
