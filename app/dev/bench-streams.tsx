import { StreamBench } from '@varantis/core-data-stream/bench';
import { useLocalSearchParams } from 'expo-router';

const numberOf = (text: string | undefined) => (text === undefined ? undefined : Number(text));

/** "?rate=0" is the same screen at rest; "&most=10000" ends the stream after so many messages. */
export default function BenchStreams() {
  const { rate, most } = useLocalSearchParams<{ rate?: string; most?: string }>();
  return <StreamBench messagesPerSecond={numberOf(rate)} most={numberOf(most)} />;
}
