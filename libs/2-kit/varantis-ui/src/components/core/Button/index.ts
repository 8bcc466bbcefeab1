export { Button } from './Button';
export { ButtonDescription } from './ButtonDescription';
export { ButtonLeftIcon, ButtonRightIcon } from './ButtonIcons';
export { ButtonLayout } from './ButtonLayout';
export { NewButtons, useIsAnswerable } from './NewButtons';
export type { ButtonProps } from './types';
export { ButtonText } from './ButtonText';
export { ButtonWrapper } from './ButtonWrapper';
export { useButton } from './useButton';
