/*
 * Turns a configuration answer of unknown shape into a map from each name to its switch and lowest
 * version. The body must pass the schema first; one that doesn't gives an empty map instead of an
 * error. Then the flat keys of the first property source are taken apart, and keys that share a
 * name fill one entry, in whatever order they come.
 */
import { z } from 'zod';

interface ForcedUpdateEntry {
  enabled?: boolean;
  /** The lowest version that may still be used. */
  version?: string;
}

const PREFIX = 'forced-update-details.';
const bodySchema = z.object({
  propertySources: z.tuple([z.object({ source: z.record(z.string(), z.unknown()) })], z.unknown()),
});

/** Reads "forced-update-details.<name>.<field>"; a name may hold dots itself. */
export function parseConfigResponse(body: unknown): Map<string, ForcedUpdateEntry> {
  const entries = new Map<string, ForcedUpdateEntry>();
  const parsed = bodySchema.safeParse(body);
  if (!parsed.success) return entries;

  for (const [key, value] of Object.entries(parsed.data.propertySources[0].source)) {
    const rest = key.startsWith(PREFIX) ? key.slice(PREFIX.length) : '';
    const dot = rest.lastIndexOf('.');
    // A key without the prefix leaves an empty rest, where lastIndexOf gives -1, so it is skipped
    // here along with keys that name no field.
    if (dot < 0) continue;
    const name = rest.slice(0, dot);
    const entry = entries.get(name) ?? {};
    entries.set(name, entry);
    const field = rest.slice(dot + 1);
    if (field === 'enabled') entry.enabled = value === true || value === 'true';
    if (field === 'version') entry.version = String(value ?? '');
  }
  return entries;
}
