export function DiscoveryCard() {
  return null;
}
