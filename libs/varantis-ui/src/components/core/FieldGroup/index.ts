export { FieldGroup } from './FieldGroup';
export { FieldGroupStyles } from './FieldGroupStyles';
export { useFieldGroup } from './useFieldGroup';
export type { FieldGroupProps } from './useFieldGroup';
