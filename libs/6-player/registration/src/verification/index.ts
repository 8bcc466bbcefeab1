// The screens under "/verification/", without those of the document capture.
export { AdhocIntroScreen } from './AdhocIntroScreen';
export { DormancyReactivationScreen } from './DormancyReactivationScreen';
export { KbaQuestionsScreen } from './KbaQuestionsScreen';
export { KbaStartScreen } from './KbaStartScreen';
export { KycCheckScreen } from './KycCheckScreen';
export { ManualReviewScreen } from './ManualReviewScreen';
export { PlayerRightsScreen } from './PlayerRightsScreen';
export { RejectedScreen } from './RejectedScreen';
export { RewardsSuccess } from './RewardsSuccess';
export { SsnEntryScreen } from './SsnEntryScreen';
export { SuccessScreen } from './SuccessScreen';
export { VerificationRoutes } from '../overlays/VerificationRoutes';
