import type { JsonLdProps } from './types';

/** The phone has no document to describe. */
export function JsonLd(_props: JsonLdProps): null {
  return null;
}
