/**
 * The click ids of the latest ads that brought the player here. The first start-up module: it
 * imports nothing, so that it is there before the first link arrives.
 */
interface ClickIds {
  fbclid: string;
  scCid: string;
}

const nothing = (): ClickIds => ({ fbclid: '', scCid: '' });
let clickIds = nothing();

const keep = (next: { fbclid: unknown; scCid: unknown }): void => {
  if (typeof next.fbclid === 'string' && next.fbclid) clickIds.fbclid = next.fbclid;
  if (typeof next.scCid === 'string' && next.scCid) clickIds.scCid = next.scCid;
};

/** Takes the text after "?". An earlier spelling that is there but empty hides the later ones. */
export function captureClickIds(query: string | null | undefined): void {
  if (!query) return;
  const params = new URLSearchParams(query);
  const spelling = ['ScCid', 'sccid', 'sc_cid'].find((key) => params.has(key));
  keep({ fbclid: params.get('fbclid'), scCid: spelling && params.get(spelling) });
}

export function captureClickIdsFromData(data: Readonly<Record<string, unknown>>): void {
  keep({
    fbclid: data.fbclid ?? data.fb_click_id,
    scCid: data.ScCid ?? data.sccid ?? data.sc_cid ?? data.snap_click_id,
  });
}

export const getClickIds = (): ClickIds => ({ ...clickIds });

export function resetClickIds(): void {
  clickIds = nothing();
}
