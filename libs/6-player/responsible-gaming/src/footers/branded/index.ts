export { BrandedFooter } from './BrandedFooter';
