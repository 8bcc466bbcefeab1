/*
 * Maps an action's description onto a small ghost button and follows its notification while
 * mounted.
 */
import { memo } from 'react';
import { useObservableProp } from '../../../hooks/useObservableProp';
import { Button } from '../Button/Button';
import type { ButtonProps } from '../Button/types';
import type { ActionButton } from './types';

/**
 * Kept outside the component so the button gets the same object on each render.
 */
const onDark = { type: 'onDark' } as const;

interface ActionButtonItemProps {
  action: ActionButton;
  testID?: string;
  type?: ButtonProps['type'];
  size?: ButtonProps['size'];
}

/** One small button of the header's trailing area. */
export const ActionButtonItem = memo(function ActionButtonItem(props: ActionButtonItemProps) {
  const { action, testID, type = 'ghost', size = 'sm' } = props;
  // The prop may be null while Button is given undefined for "no marker". The memo compares props
  // shallowly, so an action object rebuilt by the parent renders this again.
  const notification = useObservableProp(action.notification);
  return (
    <Button
      type={type}
      size={size}
      leftIcon={action.icon}
      text={action.label}
      accessibilityLabel={action.accessibilityLabel ?? action.label}
      onPress={action.onPress}
      notification={notification ?? undefined}
      forceReadability={onDark}
      className="self-center"
      testID={testID}
    />
  );
});
