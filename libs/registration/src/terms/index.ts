export { BulletList } from './BulletList';
export { CheckList } from './CheckList';
export { TermItem } from './TermItem';
export { Terms } from './Terms';
export {
  getRegistrationLinks,
  getRegistrationLinksForJurisdiction,
  getRegionRegistrationLinks,
  getRegionTermsOfService,
  getTermsOfServiceForJurisdiction,
} from './termsOfService';
export type { Term } from './termsOfService';
