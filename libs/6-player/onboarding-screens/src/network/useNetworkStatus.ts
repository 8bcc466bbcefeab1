import { useNetworkState } from 'expo-network';

/** Whether the device has a connection, as far as it knows; undefined until it has said so. */
export function useNetworkStatus(): { isConnected: boolean | undefined } {
  const { isConnected } = useNetworkState();
  return { isConnected };
}
