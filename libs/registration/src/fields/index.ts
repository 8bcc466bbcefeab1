export { EmailField } from './EmailField';
export { focusField } from './focusRegistry';
export { InstructionalHeading, InstructionalSubheading } from './headings';
export { PasswordField } from './PasswordField';
export { RegistrationGroup } from './RegistrationGroup';
export { RegistrationTextField } from './RegistrationTextField';
