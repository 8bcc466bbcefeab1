import type { z } from 'zod';

/** What a screen shows under a field: the first thing that is wrong with it. */
export const firstMessage = (error: z.ZodError, field: string): string | undefined =>
  error.issues.find(({ path }) => path[0] === field)?.message;
