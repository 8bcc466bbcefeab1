type Opening = { by: 'system' | 'browser'; url: string } | { by: 'nobody' };

/** Addresses that carry a document or a program in themselves: opened here, they would be ours. */
const NEVER = ['javascript', 'vbscript', 'data', 'blob', 'file', 'about'];

/** How pages written for Chrome name another app's address, which the system doesn't take in this form. */
function fromIntent(url: string): string {
  const [, rest, extras = ''] = /^intent:(.*?)#Intent;(.*)$/i.exec(url) ?? [];
  const scheme = /(?:^|;)scheme=([^;]+)/.exec(extras)?.[1];
  return rest !== undefined && scheme ? `${scheme}:${rest}` : url;
}

/**
 * Who opens an address: web pages the browser, "tel:", "mailto:", "sms:" and the schemes of other
 * apps the system. An in-app browser can't dial, so helplines would be dead links there.
 */
export function planOpening(address: string, webOrigin: string): Opening {
  // Browsers skip line breaks and tabs inside a scheme, so "java\nscript:" has to be seen as one.
  // oxlint-disable-next-line no-control-regex
  const url = fromIntent(address.trim().replace(/[\u0000-\u001f]/g, ''));
  if (!url) return { by: 'nobody' };
  if (url.startsWith('//')) return { by: 'browser', url: `https:${url}` };

  const scheme = /^([a-z][a-z0-9+.-]*):/i.exec(url)?.[1]?.toLowerCase();
  if (scheme === undefined) {
    return webOrigin
      ? { by: 'browser', url: `${webOrigin.replace(/\/+$/, '')}/${url.replace(/^\/+/, '')}` }
      : { by: 'nobody' };
  }
  if (NEVER.includes(scheme)) return { by: 'nobody' };
  return { by: scheme === 'http' || scheme === 'https' ? 'browser' : 'system', url };
}
