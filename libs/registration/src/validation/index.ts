export {
  checkNotPOBox,
  checkRequired,
  checkValidBirthday,
  checkValidCharsIncludingOthers,
  checkValidPhoneNumber,
} from './checks';
export { checkIdentifierUniqueness } from './checkIdentifierUniqueness';
export { checkUniqueness } from './checkUniqueness';
export { checkLoqateEmail, EmailValidationSchema } from './checkLoqateEmail';
