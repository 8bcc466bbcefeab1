import { getWebSiteSchema, useJsonLd } from '@varantis/core-analytics/seo';
import { getSettings } from '@varantis/core-buildtime-config';

/** Tells search engines what this site is and how to search it. A phone has no document to say it in. */
const useSiteJsonLd = (): void =>
  useJsonLd(getWebSiteSchema(getSettings().sportsbookWebOrigin, undefined, true), 'site-json-ld');

export function SiteSeoJsonLd() {
  useSiteJsonLd();
  return null;
}
