/*
 * Draws the bar above a verification screen: back on the left, label and step count in the middle,
 * the cross on the right. It keeps no state and decides nothing about navigation. The texts arrive
 * through the fields of `HeaderConfig`, and the presses go straight to the handlers of the caller,
 * who also says whether there is a back button.
 */
import { useInsets } from '@varantis/ui/Layer';
import { ModalCloseButton } from '@varantis/modal-shell';
import { Display } from '@varantis/ui/Display';
import { Icon } from '@varantis/ui/Icon';
import { Pressable } from '@varantis/ui/Pressable';
import { Body } from '@varantis/ui/Typography';
import { View } from 'react-native';
import { BrandMark } from '@varantis/sign-up-journey/views';
import type { HeaderConfig } from './headerConfig';

interface VerificationHeaderProps extends HeaderConfig {
  /**
   * When false, an empty view of the same size takes the button's place, so that the label doesn't
   * slide to the left.
   */
  showBack: boolean;
  onBack: () => void;
  onExit: () => void;
  /** While the player is still opening their account. */
  showLogo?: boolean;
}

export function VerificationHeader(props: VerificationHeaderProps) {
  const { label, currentStep, totalSteps, showBack, onBack, onExit, showLogo } = props;
  const { top } = useInsets();
  // The padding adds 16 to the inset of the device: an inset of 47 gives 63, and none gives 16. An
  // empty label draws no heading, and the step line needs both numbers, where zero counts as
  // missing.
  return (
    <View className="bg-bg-default px-lg pb-sm" style={{ paddingTop: top + 16 }}>
      {showLogo ? (
        <View className="items-center pb-xs">
          <BrandMark />
        </View>
      ) : null}
      <View className="flex-row items-center justify-between">
        {showBack ? (
          <Pressable
            role="button"
            aria-label="Go back"
            testID="verification-back-button"
            onPress={onBack}
            className="size-11 items-center justify-center"
          >
            <Icon name="icon_ui_chevron_left" size="md" color="fg-default" decorative />
          </Pressable>
        ) : (
          <View className="size-11" />
        )}
        <View className="flex-1 items-center">
          {label ? (
            <Display size="lg-bold" role="heading" className="text-center">
              {label}
            </Display>
          ) : null}
          {currentStep && totalSteps ? (
            <Body size="sm" color="fg-moderate">
              {`Step ${currentStep} of ${totalSteps}`}
            </Body>
          ) : null}
        </View>
        <ModalCloseButton testID="verification-exit-button" accessibilityLabel="Exit verification" onPress={onExit} />
      </View>
    </View>
  );
}
