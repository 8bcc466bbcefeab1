export { containsUuid, formatPath, formatUrl } from './urls/formatUrl';
export { resolveLegacyPath, resolveRedirect, resolveUrlAction } from './urls/resolveUrlAction';
export { buildFlatSitemapUrls, isIndexablePath, isSportHubShape, isValidSport } from './urls/sportHubs';
export { evaluateUrlLimits, logUrlViolations } from './urls/urlLimits';
export {
  MAX_URL_DEPTH,
  MAX_URL_LENGTH,
  REDIRECT_MAP,
  RESERVED_TOP_LEVEL_ROUTES,
  STRIPPED_QUERY_PARAMS,
  VALID_FEATURE_PATHS,
  VALID_SPORTS,
} from './urls/urlTables';
export { useSeoUrlValidation } from './urls/useSeoUrlValidation';

export { buildBreadcrumbListSchema } from './schemas/buildBreadcrumbListSchema';
export type { Breadcrumb } from './schemas/buildBreadcrumbListSchema';
export { buildSportsEventSchema } from './schemas/buildSportsEventSchema';
export { getWebSiteSchema } from './schemas/getWebSiteSchema';
export { orvanicLocalBusinessSchema } from './schemas/orvanicLocalBusinessSchema';

export { JsonLd } from './tags/JsonLd';
export { useJsonLd } from './tags/useJsonLd';
export { useWebSeoTags } from './tags/useWebSeoTags';
