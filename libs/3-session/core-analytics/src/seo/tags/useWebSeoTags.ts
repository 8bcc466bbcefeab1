import type { WebSeoTags } from './types';

/** The phone has no document to describe. */
export function useWebSeoTags(_tags: WebSeoTags): void {}
