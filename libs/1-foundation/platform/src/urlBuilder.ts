/**
 * Puts an address together from a base, which may have a path of its own, and a path. The text of
 * the result can be the base of the next builder. An id that comes from outside goes in encoded, as
 * one segment: `encodeURIComponent(id)`.
 */
export class UrlBuilder {
  constructor(private readonly base: string) {}

  buildUrl(path = ''): URL {
    const [start, query] = split(this.base);
    const [added, addedQuery] = split(path);
    const joined = added ? `${start.replace(/\/+$/, '')}/${added.replace(/^\/+/, '')}` : start;
    const search = [query, addedQuery].filter(Boolean).join('&');
    return new URL(search ? `${joined}?${search}` : joined);
  }
}

function split(text: string): [path: string, query: string] {
  const [whole = ''] = text.split('#');
  const at = whole.indexOf('?');
  return at < 0 ? [whole, ''] : [whole.slice(0, at), whole.slice(at + 1)];
}
