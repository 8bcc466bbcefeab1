export { BulletList } from './BulletList';
export { CheckList } from './CheckList';
export {
  getRegionRegistrationLinks,
  getRegionTermsOfService,
  getRegistrationLinksForJurisdiction,
  getTermsOfServiceForJurisdiction,
} from './termsOfService';
