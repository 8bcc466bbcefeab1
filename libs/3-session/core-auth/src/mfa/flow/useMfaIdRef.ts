import { useEffect, useRef, useState, type RefObject } from 'react';
import { clearActiveQaMfaId, setActiveQaMfaId } from '../activeQaMfaId';

export interface MfaIdRef {
  ref: RefObject<string | null>;
  get: () => string | null;
  set: (id: string) => void;
  clear: () => void;
}

/** Holds the id of the challenge in force. The record stays the same for the screen's lifetime. */
export function useMfaIdRef(initialId?: string | null): MfaIdRef {
  const ref = useRef<string | null>(initialId || null);
  const isMounted = useRef(false);
  const [holder] = useState<MfaIdRef>(() => ({
    ref,
    get: () => ref.current,
    set(id) {
      ref.current = id;
      // A code may still be on its way when its screen closes.
      if (isMounted.current) setActiveQaMfaId(id);
    },
    clear() {
      clearActiveQaMfaId(ref.current);
      ref.current = null;
    },
  }));

  useEffect(() => {
    isMounted.current = true;
    return () => {
      isMounted.current = false;
      clearActiveQaMfaId(ref.current);
    };
  }, []);
  useEffect(() => {
    if (initialId) holder.set(initialId);
  }, [holder, initialId]);
  return holder;
}
