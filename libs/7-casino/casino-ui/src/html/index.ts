/** Texts that editors write as HTML. */
export { AdaptiveHtmlContent, hasUnsupportedTags } from './AdaptiveHtmlContent';
export { decodeEntities } from './entities';
