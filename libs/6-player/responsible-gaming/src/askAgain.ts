const PAUSE_MS = 60_000;

/** For queries behind a notice that the law wants: one that has failed is asked again for as long as it is needed. */
export const askAgain = {
  refetchInterval: ({ state }: { state: { status: string } }) => (state.status === 'error' ? PAUSE_MS : false),
} as const;
