export { CanadaEmployment } from './CanadaEmployment';
export { CanadaMoreAboutYou } from './CanadaMoreAboutYou';
export { FlowAwareContainer } from './FlowAwareContainer';
export { GenderEthnicity } from './GenderEthnicity';
export { Ethnicity, Gender } from './OneQuestion';
export { ETHNICITY_OPTIONS, GENDER_OPTIONS, MARITAL_STATUS_OPTIONS, PR_RESIDENT, RESIDENCY_OPTIONS } from './options';
export type { Option } from './options';
export { PrMaritalStatus, PrMoreAboutYou } from './PuertoRico';
