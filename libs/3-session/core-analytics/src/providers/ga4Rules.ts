import type { AnalyticsParameters } from '../client/types';

const VALID_GA4_EVENT_NAME = /^[a-zA-Z][a-zA-Z0-9_]{0,39}$/;

export const isValidEventName = (name: string): boolean => VALID_GA4_EVENT_NAME.test(name);

/** Lists become text and empty values go. Without anything to change, the same record comes back. */
export function toGa4Params(parameters?: AnalyticsParameters): AnalyticsParameters | undefined {
  let converted = parameters;
  for (const [key, value] of Object.entries(parameters ?? {})) {
    const isEmpty = value === null || value === undefined;
    if (!isEmpty && !Array.isArray(value)) continue;
    if (converted === parameters) converted = { ...parameters };
    if (isEmpty) delete converted![key];
    else converted![key] = value.join(',');
  }
  return converted;
}
