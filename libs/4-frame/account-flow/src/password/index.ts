export { NewPasswordFields } from './NewPasswordFields';
export { findFirstPasswordRuleError, PASSWORD_RULES, passwordRules, validatePassword } from './passwordRules';
