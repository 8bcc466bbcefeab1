export { FlexBands } from './FlexBands';
export { FlexInfoSheet } from './FlexInfoSheet';
export { FlexParlaySection, FlexPayoutSlider } from './FlexParlaySection';
export { FlexTagView } from './FlexTagView';
export { angleToGradientPoints, DEFAULT_GRADIENT, PARLAY_HEADER_GRADIENT } from './gradients';
