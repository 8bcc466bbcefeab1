/*
 * Draws the bar above a verification screen: a back control, the title with an optional step
 * count, and the exit button. It knows nothing of routes: title and step come in as a
 * `HeaderConfig`, and both presses go to the caller's callbacks.
 */
import { useInsets } from '@varantis/account-flow';
import { ModalCloseButton } from '@varantis/modal-shell';
import { Display } from '@varantis/ui/Display';
import { Icon } from '@varantis/ui/Icon';
import { Pressable } from '@varantis/ui/Pressable';
import { Body } from '@varantis/ui/Typography';
import { View } from 'react-native';
import type { HeaderConfig } from './headerConfig';

export interface VerificationHeaderProps extends HeaderConfig {
  /** Without it there is no back control. */
  onBack?: () => void;
  onExit: () => void;
}

/**
 * An empty title draws no heading. Without `onBack` an empty box of the same size takes the place
 * of the control, so the middle column does not move to the left.
 */
export function VerificationHeader({ title, step, onBack, onExit }: VerificationHeaderProps) {
  // The bar keeps clear of the status area by itself: an inset of 47 gives a top padding of 59.
  const { top } = useInsets();
  return (
    <View className="flex-row items-center justify-between bg-bg-default px-lg pb-sm" style={{ paddingTop: top + 12 }}>
      {onBack ? (
        <Pressable
          role="button"
          aria-label="Go back"
          testID="verification-back-button"
          onPress={onBack}
          className="size-11 items-center justify-center"
        >
          <Icon name="icon_ui_chevron_left" size="md" color="fg-default" />
        </Pressable>
      ) : (
        <View className="size-11" />
      )}
      <View className="flex-1 items-center">
        {title ? (
          <Display size="lg-bold" role="heading" className="text-center">
            {title}
          </Display>
        ) : null}
        {step ? (
          <Body size="sm" color="fg-moderate" aria-label={`Step ${step.current} of ${step.total}`}>
            {`${step.current} of ${step.total}`}
          </Body>
        ) : null}
      </View>
      <ModalCloseButton testID="verification-exit-button" accessibilityLabel="Exit verification" onPress={onExit} />
    </View>
  );
}
