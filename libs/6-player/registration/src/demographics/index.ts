export { CanadaEmployment } from './CanadaEmployment';
export { CanadaMoreAboutYou } from './CanadaMoreAboutYou';
export { GenderEthnicity } from './GenderEthnicity';
export { Ethnicity, Gender } from './OneQuestion';
export { PrMaritalStatus, PrMoreAboutYou } from './PuertoRico';
