import { observable, useValue } from '@varantis/state';
import { useEffect } from 'react';

/** The id of the code challenge that runs now, for UI automation. Never a code. */
const activeId$ = observable<string | null>(null);

export const setActiveQaMfaId = (id: string | null): void => activeId$.set(id);
export const getActiveQaMfaId = (): string | null => activeId$.peek();
export const useActiveQaMfaId = (): string | null => useValue(activeId$);

/** A screen that closes late must not take away the id of the one that opened after it. */
export function clearActiveQaMfaId(id: string | null | undefined): void {
  if (id && getActiveQaMfaId() === id) setActiveQaMfaId(null);
}

export function usePublishQaMfaId(id: string | null | undefined): void {
  useEffect(() => {
    if (!id) return undefined;
    setActiveQaMfaId(id);
    return () => clearActiveQaMfaId(id);
  }, [id]);
}
