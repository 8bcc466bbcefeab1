export const isWebPage = (url: string): boolean => /^https?:\/\//i.test(url);

/** "null" for what has no origin of its own: texts, blank pages, addresses that don't parse. */
export function originOf(url: string | undefined): string {
  const [, scheme, host] = /^(https?):\/\/([^/?#\\]+)/i.exec(url ?? '') ?? [];
  if (!scheme || !host) return 'null';
  const withoutUser = host.slice(host.lastIndexOf('@') + 1).toLowerCase();
  const usualPort = scheme.toLowerCase() === 'https' ? /:443$/ : /:80$/;
  return `${scheme.toLowerCase()}://${withoutUser.replace(usualPort, '')}`;
}

/** "any" for a page that leads on to others, such as the address of a game. */
export type AllowedOrigins = readonly string[] | 'any';

export const mayBeHeard = (from: string, url: string | undefined, allowed: AllowedOrigins = []): boolean =>
  allowed === 'any' || from === originOf(url) || allowed.includes(from);

/** Whether a window is the frame's own, or one of those inside it. */
export function isWithin(frame: Window | null, window: Window | null): boolean {
  let outer = window;
  while (outer && outer !== frame && outer !== outer.parent) outer = outer.parent;
  return outer !== null && outer === frame;
}

/** A value as a script literal: "</script>" and line separators inside it stay text. */
export const literal = (value: unknown): string =>
  (JSON.stringify(value) ?? 'undefined')
    .replace(/</g, '\\u003c')
    .replace(/\u2028/g, '\\u2028')
    .replace(/\u2029/g, '\\u2029');

/**
 * A text whose tags can't turn it into another page, unasked, nor hide a link from the app, nor take what is typed:
 * a style could tell the letters by the fonts that it loads. The names can't be written in any other way, while where
 * a tag ends is hard to tell. So a field becomes an empty picture, which ends nowhere else. What can be disabled becomes
 * plain text: no script would hear of a press on a link inside it.
 */
const withoutDetours = (html: string): string =>
  html
    .replace(/http-equiv|shadowroot|contenteditable|srcdoc/gi, 'data-$&')
    .replace(/<(?=input|textarea|select)/gi, '<img data-')
    .replace(/(<\/?)(?=button)/gi, '$1span data-')
    .replace(/(<\/?)(?=fieldset|option|optgroup)/gi, '$1div data-');

/**
 * A style can make any place one to type in. What a phone's keyboard composes can't be refused, so there the place goes.
 */
const REFUSE_TYPING =
  "addEventListener('beforeinput', function (event) { event.preventDefault(); if (!event.cancelable) Element.prototype.remove.call(event.target); });";

/** What was a button keeps its room; how it looks beyond that is up to the text's own classes. */
const BUTTON_STYLE =
  '<style>:where([data-button]){display:inline-block;box-sizing:border-box;text-align:center}</style>';

/** A page with more in its head, before all else. The doctype has to stay first, or old browsers' rules lay it out. */
export function withHead(html: string, head: string): string {
  const doctype = /^\s*<!doctype[^>]*>/i.exec(html)?.[0] ?? '';
  return `${doctype || '<!doctype html>'}${head}${html.slice(doctype.length)}`;
}

/** A script's text as it may stand in a page. */
export const inlined = (script: string): string => script.replace(/<\/(script)/gi, '<\\/$1');

/**
 * A text from outside as a page in which nothing runs but the app's script. It sends no form and frames no other page,
 * so nobody who writes it can put a false login into the app. A text can't know the nonce: it is new for each page.
 */
export function guardedText(html: string, nonce: string, script = ''): string {
  const policy = `default-src * data: blob: 'unsafe-inline'; script-src 'nonce-${nonce}'; object-src 'none'; frame-src 'none'; form-action 'none'`;
  return withHead(
    withoutDetours(html),
    `<meta http-equiv="Content-Security-Policy" content="${policy}">${BUTTON_STYLE}<script nonce="${nonce}">${REFUSE_TYPING}</script><script nonce="${nonce}">${inlined(script)}</script>`,
  );
}

/** The script by which the phone delivers a message; a page that has moved elsewhere doesn't get it. */
export function deliveryScript(data: unknown, url: string | undefined, allowed?: AllowedOrigins): string {
  const origin = originOf(url);
  const condition = origin === 'null' || allowed === 'any' ? 'true' : `location.origin === ${literal(origin)}`;
  return `try { if (${condition}) window.dispatchEvent(new MessageEvent('message', { data: ${literal(data)}, origin: ${literal(origin)} })); } catch (e) {} true;`;
}
