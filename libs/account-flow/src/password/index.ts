export { NewPasswordFields, type NewPasswordFieldsProps } from './NewPasswordFields';
export { findFirstPasswordRuleError, PASSWORD_RULES, validatePassword } from './passwordRules';
