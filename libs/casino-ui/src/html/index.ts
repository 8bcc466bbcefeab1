/** Texts that editors write as HTML. */
export { AdaptiveHtmlContent, type AdaptiveHtmlContentProps, hasUnsupportedTags } from './AdaptiveHtmlContent';
export { HtmlContent } from '@varantis/sportsbook-shared/htmlContent';
