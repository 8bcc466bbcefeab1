/** A record with schema.org keys; null while the page doesn't know enough to describe itself. */
export type StructuredData = object | null | undefined;

export interface WebSeoTags {
  description?: string;
  canonicalUrl?: string;
}

export interface JsonLdProps {
  data: StructuredData;
  testID?: string;
}
