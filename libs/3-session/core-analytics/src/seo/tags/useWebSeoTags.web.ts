import { useEffect } from 'react';
import { holdHeadElement } from './holdHeadElement';
import type { WebSeoTags } from './types';

/** Describes the page to search engines for as long as it is mounted. */
export function useWebSeoTags({ description, canonicalUrl }: WebSeoTags): void {
  useEffect(() => holdHeadElement('meta', ['name', 'description'], 'content', description), [description]);
  useEffect(() => holdHeadElement('link', ['rel', 'canonical'], 'href', canonicalUrl), [canonicalUrl]);
}
