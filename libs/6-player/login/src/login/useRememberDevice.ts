import { useRef, useState } from 'react';
import { resolveRememberDeviceInitial, saveRememberDevicePreference } from './rememberDevice';

/** The toggle "Remember device for 14 days". */
export function useRememberDevice() {
  const [isRemembered, setIsRemembered] = useState(true);
  /** Grows with every challenge and every press, so that a late answer of the storage changes nothing. */
  const turn = useRef(0);

  return {
    isRemembered,
    start(username: string, reason: string | null) {
      turn.current += 1;
      const started = turn.current;
      resolveRememberDeviceInitial(username, reason).then(
        (initial) => {
          if (started === turn.current) setIsRemembered(initial);
        },
        () => undefined,
      );
    },
    choose(isOn: boolean) {
      turn.current += 1;
      setIsRemembered(isOn);
    },
    save(username: string) {
      saveRememberDevicePreference(username, isRemembered).catch(() => undefined);
    },
  };
}
