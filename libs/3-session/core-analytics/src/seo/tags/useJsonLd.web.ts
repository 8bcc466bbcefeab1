import { useEffect } from 'react';
import { toJsonLdText } from './toJsonLdText';
import type { StructuredData } from './types';

/** Puts a structured-data record into the document's head while the page is mounted. */
export function useJsonLd(data: StructuredData, id: string): void {
  const text = toJsonLdText(data);
  useEffect(() => {
    if (!text) return undefined;
    const script = document.createElement('script');
    script.type = 'application/ld+json';
    script.id = id;
    script.textContent = text;
    document.head.appendChild(script);
    return () => script.remove();
  }, [text, id]);
}
