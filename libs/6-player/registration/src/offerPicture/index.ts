/** How a welcome offer looks wherever it shows. */
export { OfferPicture } from './OfferPicture';
export { StepNumber } from './StepNumber';
