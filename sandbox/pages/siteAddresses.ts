/** The sign-up as a site of its own. It is the operator's, like the app, and so no outside site. */
export const SIGN_UP_HOST = 'join.localhost';

export const LOOPBACK_NAMES = ['localhost', '127.0.0.1', '[::1]', SIGN_UP_HOST];

/**
 * Each outside site has an origin of its own, "http://<name>.localhost:<port>", and its routes stand
 * under "/sites/<name>". Another device can't reach those hosts, so it is given the paths themselves.
 */
export const siteOfHost = (hostname: string): string | undefined =>
  hostname === SIGN_UP_HOST ? undefined : /^([a-z0-9.-]+)\.localhost$/.exec(hostname)?.[1];

/** Where a site is for whoever reached the sandbox, or another of its sites, at `from`. */
export function siteUrl(from: string, name: string): string {
  const { origin, hostname, port } = new URL(from);
  const isOnThisMachine = LOOPBACK_NAMES.includes(hostname) || siteOfHost(hostname) !== undefined;
  return isOnThisMachine ? `http://${name}.localhost${port && `:${port}`}` : `${origin}/sites/${name}`;
}

/** What stands before a URL's path in routes, rules and the log. So a site's host serves nothing else. */
export function sitePrefix(url: string): string {
  const site = siteOfHost(new URL(url).hostname);
  return site ? `/sites/${site}` : '';
}
