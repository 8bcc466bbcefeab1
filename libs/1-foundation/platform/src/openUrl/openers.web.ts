/** A tab of its own that can't reach back into the app. */
export async function openInApp(url: string, _isForBrowser?: boolean): Promise<void> {
  window.open(url, '_blank', 'noopener,noreferrer');
}

/** A browser doesn't tell which apps there are. */
export const canOpenBySystem = async (_url: string): Promise<boolean> => false;

export async function openBySystem(url: string): Promise<void> {
  if (/^https?:/i.test(url)) await openInApp(url);
  // A new tab would stay behind empty once the dialler or the other app has taken over.
  else window.location.assign(url);
}
