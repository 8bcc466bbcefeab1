export {
  trackCtaClick,
  trackFormNext,
  trackFormSubmit,
  trackLandingPageStart,
  trackNavigation,
  trackSessionPageViewRecovery,
} from './nationalDomainAnalytics';
export { tagManager } from './tagManager';
export { useNationalDomainAnalytics } from './useNationalDomainAnalytics';
