import { useFocusEffect, useRouter } from 'expo-router';
import { useCallback, useRef, useState } from 'react';

/** Returns the route that the player goes on to, or nothing to stay on the step. */
export type StepAction = () => string | null | void | Promise<string | null | void>;

export interface StepSubmission {
  submit: () => Promise<void>;
  isSubmitting: boolean;
}

/**
 * Runs an action once for each time that the step is shown: "next" counts from the step on display,
 * so a second press would skip a step. When the action leads nowhere, the player can try again.
 */
export function useStepAction(action: (isCurrent: () => boolean) => ReturnType<StepAction>): StepSubmission {
  const router = useRouter();
  const running = useRef<object | null>(null);
  const [isSubmitting, setSubmitting] = useState(false);

  useFocusEffect(
    useCallback(() => {
      running.current = null;
      setSubmitting(false);
      return () => {
        // Whoever leaves the step meanwhile is not pulled back into it, and a key that was pressed twice
        // still reaches the field that they left.
        running.current = {};
        setSubmitting(false);
      };
    }, []),
  );

  const submit = async () => {
    if (running.current) return;
    const run = {};
    running.current = run;
    setSubmitting(true);
    const isCurrent = () => running.current === run;
    let route: string | null | void = null;
    try {
      route = await action(isCurrent);
    } finally {
      if (isCurrent() && !route) {
        running.current = null;
        setSubmitting(false);
      }
    }
    if (route && isCurrent()) router.push(route);
  };
  return { submit, isSubmitting };
}
