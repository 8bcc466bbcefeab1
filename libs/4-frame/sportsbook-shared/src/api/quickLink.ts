import { z } from 'zod';

// The one response that the app checks. It stands apart from the others, so that the start doesn't build them too.

const text = z.string().optional();

export const QuickLinkSchema = z.object({
  type: z.string(),
  path: text,
  typeIds: z.array(z.string()).optional(),
  sportId: text,
  iconId: text,
  displayName: z.string(),
  competitionName: text,
  badge: text,
  personalizationMetadata: z.record(z.string(), z.unknown()).optional(),
});

export type QuickLink = z.infer<typeof QuickLinkSchema>;
