import { useState } from 'react';

/** A value that belongs to one key: a list hands the view of one event to the next. */
export function usePerKey<Value>(key: string | undefined, create: () => Value): Value {
  const [held, setHeld] = useState(() => ({ key, value: create() }));
  if (held.key === key) return held.value;
  const next = { key, value: create() };
  setHeld(next);
  return next.value;
}
