export { NewPasswordFields } from './NewPasswordFields';
export { findFirstPasswordRuleError, PASSWORD_RULES, validatePassword } from './passwordRules';
