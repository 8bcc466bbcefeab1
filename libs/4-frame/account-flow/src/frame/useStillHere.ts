import { playerScope } from '@varantis/platform';
import { useNavigation } from 'expo-router';
import { useEffect, useRef } from 'react';

/**
 * For steps that go on after an answer. Ask before the request; the returned question says whether
 * the answer still finds its screen in front and the same player: a late one must open nothing.
 */
export function useStillHere(): () => () => boolean {
  const navigation = useNavigation();
  const isMounted = useRef(false);
  useEffect(() => {
    isMounted.current = true;
    return () => {
      isMounted.current = false;
    };
  }, []);
  return () => {
    const player = playerScope.mark();
    return () => isMounted.current && playerScope.isCurrent(player) && navigation.isFocused();
  };
}
