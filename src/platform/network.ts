import * as Network from 'expo-network';

/**
 * Tells whether the internet can be reached: at once, and again with every report of the system. Returns what ends it.
 * The system reports changes only, so without the first answer a first loss of connection would go unseen.
 */
export function watchReachability(listener: (isReachable: boolean) => void): () => void {
  let isWatching = true;
  const report = (state: Network.NetworkState) => {
    if (isWatching) listener(state.isInternetReachable ?? state.isConnected ?? true);
  };

  Network.getNetworkStateAsync().then(report, () => {});
  const subscription = Network.addNetworkStateListener(report);
  return () => {
    isWatching = false;
    subscription.remove();
  };
}
