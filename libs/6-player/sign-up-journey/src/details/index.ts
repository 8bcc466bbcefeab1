export { checkIdentifierUniqueness } from './checkIdentifierUniqueness';
export { authenticateMfaCode, pushMfaCode } from './mfaApi';
export { getOccupations } from './occupations';
export type { Occupation } from './occupations';
export {
  CANADA_PEP_HIO_OPTIONS,
  CITIZENSHIP_OPTIONS,
  ETHNICITY_OPTIONS,
  GENDER_OPTIONS,
  MARITAL_STATUS_OPTIONS,
  PEP_HIO_ANSWERS,
  PEP_HIO_EXPLANATION,
  PEP_HIO_QUESTION,
  PR_RESIDENT,
  RESIDENCY_OPTIONS,
} from './options';
export type { Option } from './options';
