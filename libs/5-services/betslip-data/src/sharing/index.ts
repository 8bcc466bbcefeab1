export { BetslipDeeplinkHandler } from './BetslipDeeplinkHandler';
export { deeplinkHydrationLoading$ } from '../store/uiRequests';
export { hydrateBetslipFromDeeplink } from './hydrateBetslip';
export { BetslipPersistence } from './savedSlip';
export { mapUpsellToSelections } from './upsellSelections';
