import { useNavigation, useRoute, useRouter } from 'expo-router';
import { useEffect, useRef, useState } from 'react';

/**
 * Takes the modal group off the navigator that presents it, with every screen inside. After a
 * reload of a web page there is nothing below the modal: it then makes way for the home page.
 */
export function useLeaveModalGroup(): () => void {
  const navigation = useNavigation();
  const router = useRouter();
  const { key } = useRoute();

  const leave = () => {
    const presenting = navigation.getState();
    const position = presenting?.routes.findIndex((route) => route.key === key) ?? -1;
    if (position === 0) router.replace('/');
    // Named by its key: a dialog that stands above the modal must not be taken in its place.
    if (position > 0) {
      navigation.dispatch({ type: 'POP', payload: { count: 1 }, source: key, target: presenting?.key });
    }
  };

  const latest = useRef(leave);
  useEffect(() => {
    latest.current = leave;
  });
  const [stable] = useState(() => () => latest.current());
  return stable;
}
