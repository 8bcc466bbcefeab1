import { useEffect } from 'react';

const RULE = 'noindex, follow';

/** Search engines leave the page out but follow its links. Without a document there is nothing to do. */
export function useNoIndexFollow(): void {
  useEffect(() => {
    if (typeof document === 'undefined') return;
    const existing = document.querySelector('meta[name="robots"]');
    const tag = existing ?? document.createElement('meta');
    const before = tag.getAttribute('content');
    if (!existing) {
      tag.setAttribute('name', 'robots');
      document.head.appendChild(tag);
    }
    tag.setAttribute('content', RULE);
    return () => {
      if (!existing) tag.remove();
      else if (before === null) tag.removeAttribute('content');
      else tag.setAttribute('content', before);
    };
  }, []);
}
