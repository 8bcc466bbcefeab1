import { useNavigationContainerRef, usePathname, useRouter } from 'expo-router';
import { useEffect, useRef } from 'react';
import { goHome } from './goHome';

/** Pages on which the player picks the state and goes on. */
const STAYS = ['/registration', '/login'];

/**
 * Another state has other pages: the app returns to its home page when the player moves. A change
 * seen while the reset is suppressed is used up, so it throws nobody out later.
 */
export function useResetNavigationOnJurisdictionChange(code: string | null | undefined, isSuppressed: boolean): void {
  const lastCode = useRef(code);
  const router = useRouter();
  const container = useNavigationContainerRef();
  const path = usePathname();

  useEffect(() => {
    if (code === lastCode.current) return;
    lastCode.current = code;
    if (isSuppressed || STAYS.some((start) => path.startsWith(start)) || !container.isReady()) return;
    goHome(router);
  }, [code, container, isSuppressed, path, router]);
}
