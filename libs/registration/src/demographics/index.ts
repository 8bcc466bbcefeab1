export { CanadaEmployment } from './CanadaEmployment';
export { CanadaMoreAboutYou } from './CanadaMoreAboutYou';
export { FlowAwareContainer } from './FlowAwareContainer';
export { GenderEthnicity } from './GenderEthnicity';
export { Ethnicity, Gender } from './OneQuestion';
export { ETHNICITY_OPTIONS, GENDER_OPTIONS, PR_RESIDENT } from './options';
export type { Option } from './options';
export { PrMaritalStatus, PrMoreAboutYou } from './PuertoRico';
