import { platformNow } from '@varantis/platform';
import { useEffect, useState } from 'react';
import { Text } from 'react-native';

/** Whole seconds left. It measures against the clock: a phone that slept has not lost count. */
export function useCountdown(seconds: number): number {
  const [left, setLeft] = useState(Math.max(0, seconds));
  useEffect(() => {
    const end = platformNow() + seconds * 1000;
    const timer = setInterval(() => setLeft(Math.max(0, Math.ceil((end - platformNow()) / 1000))), 1000);
    return () => clearInterval(timer);
  }, [seconds]);
  return left;
}

const twoDigits = (value: number) => `${Math.floor(value)}`.padStart(2, '0');

/** As "1days 01:01:01", or "01:01:01" within the last day. */
export function formatTime(seconds: number): string {
  const days = Math.floor(seconds / 86_400);
  const time = [(seconds % 86_400) / 3600, (seconds % 3600) / 60, seconds % 60].map(twoDigits).join(':');
  return days > 0 ? `${days}days ${time}` : time;
}

/** To be called, not mounted: a piece of the text around it, in that text's size. */
export const TimeDisplay = (seconds: number) => (
  <Text allowFontScaling={false} className="text-fg-global-white">
    {formatTime(seconds)}
  </Text>
);
