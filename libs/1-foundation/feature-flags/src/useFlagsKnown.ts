import { useEffect, useState } from 'react';
import { areFlagsKnown, whenFlagsKnown } from './whenFlagsKnown';

/** False until the flags are known or two seconds have passed; from then on true. */
export function useFlagsKnown(domain?: string): boolean {
  const [known, setKnown] = useState(() => areFlagsKnown(domain));
  useEffect(() => {
    if (known) return undefined;
    let mounted = true;
    void whenFlagsKnown(domain).then(() => {
      if (mounted) setKnown(true);
    });
    return () => {
      mounted = false;
    };
  }, [known, domain]);
  return known;
}
