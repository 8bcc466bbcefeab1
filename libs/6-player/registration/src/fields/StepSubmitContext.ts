import { createContext } from 'react';

/** What the keyboard's "go" in the last field of a step does; null where the step has no button. */
export const StepSubmitContext = createContext<(() => Promise<void>) | null>(null);
