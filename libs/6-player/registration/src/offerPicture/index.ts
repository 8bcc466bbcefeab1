/** How a welcome offer looks wherever it shows. */
export { OfferPicture } from '../offers/OfferPicture';
export { StepNumber } from '../offers/StepNumber';
