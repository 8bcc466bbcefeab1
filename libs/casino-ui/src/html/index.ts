/** Texts that editors write as HTML. */
export { AdaptiveHtmlContent, hasUnsupportedTags } from './AdaptiveHtmlContent';
export { HtmlContent } from '@varantis/sportsbook-shared/htmlContent';
