import type { StructuredData } from './types';

/** The phone has no document to describe. */
export function useJsonLd(_data: StructuredData, _id: string): void {}
