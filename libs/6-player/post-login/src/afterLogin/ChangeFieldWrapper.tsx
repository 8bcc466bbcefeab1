/*
 * Lays out a single correction: heading, explanation and the caller's fields, with a save button
 * in the footer. It holds no state and checks nothing, so validation and saving rest with the
 * caller.
 */
import { Button } from '@varantis/ui/Button';
import { Body, Heading } from '@varantis/ui/Typography';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { WindowStep } from '../views/WindowStep';

/**
 * Leaving out isDisabled or isPending gives a button that can be pressed and shows no loading,
 * which suits screens that save only into local state.
 */
interface ChangeFieldWrapperProps {
  subtitle: string;
  description: string;
  isDisabled?: boolean;
  isPending?: boolean;
  onSave: () => void;
  children: ReactNode;
}

/** One thing to correct. The title and the way back stand in the overlay's own bar. */
export const ChangeFieldWrapper = (props: ChangeFieldWrapperProps) => (
  <WindowStep
    footer={
      <Button
        fluid
        size="lg"
        text="Save Changes"
        testID="attestation-save-changes-button"
        disabled={props.isDisabled}
        loading={props.isPending}
        onPress={props.onSave}
      />
    }
  >
    <View className="gap-lg px-2xs py-xs">
      <View className="gap-xs">
        <Heading size="xl-bold" role="heading" aria-level={2}>
          {props.subtitle}
        </Heading>
        <Body size="sm" color="fg-moderate">
          {props.description}
        </Body>
      </View>
      <View className="gap-md">{props.children}</View>
    </View>
  </WindowStep>
);
