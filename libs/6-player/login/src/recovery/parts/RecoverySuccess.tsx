/*
 * Lays out the closing screen of a recovery: a scrolling, centered message with one button fixed
 * below it. The button and the system's back action share the same callback, so there is a single
 * way out. On mount the focus moves to the message.
 */
import { useSystemBack } from '@varantis/account-flow';
import { useInsets } from '@varantis/ui/Layer';
import { Button } from '@varantis/ui/Button';
import { Heading } from '@varantis/ui/Typography';
import { useEffect, useRef, type ReactNode } from 'react';
import { ScrollView, View } from 'react-native';

interface RecoverySuccessProps {
  badge: ReactNode;
  title: string;
  children: ReactNode;
  action: string;
  actionLabel?: string;
  onAction: () => void;
}

/** The end of a recovery: what was achieved, and the way to the login. */
export function RecoverySuccess({ badge, title, children, action, actionLabel, onAction }: RecoverySuccessProps) {
  // The bottom padding is at least 32: an inset of 20 gives 32, one of 44 stays 44.
  const { top, bottom } = useInsets();
  useSystemBack(onAction);
  // The view has tabIndex -1, so code can focus it while Tab passes it by.
  const message = useRef<View>(null);
  // No field takes the focus here: a screen reader reads the message, and Tab leads to the button.
  useEffect(() => message.current?.focus(), []);

  return (
    <View className="flex-1 bg-bg-default" style={{ paddingTop: top, paddingBottom: Math.max(bottom, 32) }}>
      <ScrollView className="flex-1" contentContainerClassName="grow items-center justify-center px-lg py-xl">
        <View ref={message} tabIndex={-1} className="w-full max-w-[327px] items-center gap-md outline-none">
          {badge}
          <Heading size="2xl-bold" role="heading" aria-level={1} className="text-center">
            {title}
          </Heading>
          {children}
        </View>
      </ScrollView>
      <View className="w-full max-w-[560px] self-center px-lg pt-md">
        <Button
          fluid
          size="lg"
          type="primary"
          asLink
          text={action}
          accessibilityLabel={actionLabel}
          testID="recovery-to-login"
          onPress={onAction}
        />
      </View>
    </View>
  );
}
