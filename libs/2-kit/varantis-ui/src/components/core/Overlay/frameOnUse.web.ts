import { fetchedOnUse } from '@varantis/platform';

/** Most visits open no overlay before their first page stands. */
export const OverlayFrame = fetchedOnUse(async () => (await import('./OverlayFrame')).OverlayFrame);
