import { jurisdiction$, setCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { observable, useValue } from '@varantis/state';

const fromLink$ = observable<string | null>(null);

jurisdiction$.jurisdictionCode.onChange(({ value }) => {
  if (value !== fromLink$.peek()) fromLink$.set(null);
});

export function takeJurisdictionFromLink(code: string): void {
  fromLink$.set(code);
  setCurrentJurisdiction(code);
}

/**
 * True while the current state is one that a link has set. A change of state closes all screens;
 * this one must not, or the screen that the link opens would be gone at once.
 */
export function useIsJurisdictionFromLink(): boolean {
  const fromLink = useValue(fromLink$);
  const current = useValue(jurisdiction$.jurisdictionCode);
  return fromLink !== null && fromLink === current;
}
