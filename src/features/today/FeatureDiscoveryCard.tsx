export function FeatureDiscoveryCard() {
  return null;
}
