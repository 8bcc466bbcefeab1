import type { OverlayComputedIds, OverlayIds } from './types';

/**
 * The identifiers of the parts. Those of the two buttons come from `ids` alone: they win over what
 * the button's own props say, so a made-up one would hide the caller's.
 */
export function computeIds(base: string, dataQa: string | undefined, ids: OverlayIds = {}): OverlayComputedIds {
  const derived = (part: string) => (dataQa ? { testID: `${dataQa}-${part}` } : {});
  return {
    titleId: { id: `${base}-title`, ...derived('title'), ...ids.title },
    bodyId: { ...derived('body'), ...ids.body },
    headerId: { ...derived('header'), ...ids.header },
    closeCtaId: { ...derived('close'), ...ids.ctas?.close },
    primaryCtaId: { ...ids.ctas?.primary },
    secondaryCtaId: { ...ids.ctas?.secondary },
  };
}
