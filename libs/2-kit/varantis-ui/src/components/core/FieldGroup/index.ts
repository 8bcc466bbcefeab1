export { FieldGroup } from './FieldGroup';
export { FieldGroupStyles } from './FieldGroupStyles';
