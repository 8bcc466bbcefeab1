/*
 * Builds the schema.org WebSite record, with a search action only on request. The braces in
 * urlTemplate are literal text: the name in them must match the one in "query-input".
 */
import { SITE_NAME } from './sportsbookSite';

export const getWebSiteSchema = (url: string, name: string = SITE_NAME, withSearch = false) => ({
  '@type': 'WebSite',
  name,
  url,
  ...(withSearch && {
    potentialAction: {
      '@type': 'SearchAction',
      target: { '@type': 'EntryPoint', urlTemplate: `${url}/search?q={search_term_string}` },
      'query-input': 'required name=search_term_string',
    },
  }),
});
