import { NewButtons } from '@varantis/ui/Button';
import { Body, Heading } from '@varantis/ui/Typography';
import type { ReactNode } from 'react';
import { ScrollView, View } from 'react-native';

interface ReferralFrameProps {
  title: string;
  /** Read out when it changes. */
  message: string;
  /** What leaving means for the bet, beside the buttons that leave. */
  note?: string;
  /** The main one first. In the desktop's narrow panel they stand below each other. */
  buttons?: ReactNode;
  children?: ReactNode;
}

/** All views of a trader's review: what is going on above, the ways on at the foot. */
export function ReferralFrame({ title, message, note, buttons, children }: ReferralFrameProps) {
  return (
    <View className="min-h-0 flex-1" testID="bet-referral">
      <ScrollView className="min-h-0 flex-1" contentContainerClassName="grow justify-center gap-lg p-md">
        <View className="items-center gap-2xs" role="status" accessibilityLiveRegion="polite">
          <Heading size="xl-bold" role="heading" aria-level={2} className="text-center">
            {title}
          </Heading>
          <Body size="sm" color="fg-moderate" className="text-center">
            {message}
          </Body>
        </View>
        {children}
      </ScrollView>
      {buttons ? (
        <View className="gap-sm border-t border-border-subtle p-md">
          {note ? (
            <Body size="xs" color="fg-moderate" className="text-center">
              {note}
            </Body>
          ) : null}
          <NewButtons className="flex-row-reverse flex-wrap gap-sm">{buttons}</NewButtons>
        </View>
      ) : null}
    </View>
  );
}
