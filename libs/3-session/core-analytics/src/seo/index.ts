export { buildSportsEventSchema } from './schemas/buildSportsEventSchema';
export { getWebSiteSchema } from './schemas/getWebSiteSchema';

export { useJsonLd } from './tags/useJsonLd';
export { useWebSeoTags } from './tags/useWebSeoTags';
