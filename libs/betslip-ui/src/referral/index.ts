export { BetReferralModal } from './BetReferralModal';
