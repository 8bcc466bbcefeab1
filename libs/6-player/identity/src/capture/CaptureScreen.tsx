/*
 * Lays out a capture screen as one scrolling column: title, content, actions and, if asked for,
 * the footer on responsible gaming. The column fills at least the height of the screen and its
 * content takes the spare room, which pushes the actions to the bottom when there is little to
 * show.
 */
import { useInsets } from '@varantis/ui/Layer';
import { Body, Heading } from '@varantis/ui/Typography';
import type { ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { DESKTOP_FORM_WIDTH } from '@varantis/sign-up-journey/flow';
import { ResponsibleGamingFooter } from '@varantis/sign-up-journey/views';
import { KycScreenBackground } from './KycScreenBackground';

interface CaptureScreenProps {
  title: string;
  titleTestID?: string;
  /**
   * Left out when empty. The check yields null and not the empty string, which React Native
   * doesn't accept outside a text.
   */
  subtitle?: string;
  /** Under the content. */
  actions?: ReactNode;
  children?: ReactNode;
  showResponsibleGamingFooter?: boolean;
}

/** The frame of each screen on which documents are photographed, under its header. */
export function CaptureScreen(props: CaptureScreenProps) {
  const { title, titleTestID, subtitle, actions, children, showResponsibleGamingFooter = false } = props;
  // The larger of this inset and 16 becomes the bottom padding: an inset of 34 gives 34, and none
  // gives 16.
  const { bottom } = useInsets();
  return (
    <KycScreenBackground>
      <ScrollView className="flex-1" contentContainerClassName="grow" keyboardShouldPersistTaps="handled">
        <View
          className="w-full grow gap-lg self-center px-lg pt-md"
          style={{ maxWidth: DESKTOP_FORM_WIDTH, paddingBottom: Math.max(bottom, 16) }}
        >
          <View className="gap-xs">
            <Heading size="xl-bold" role="heading" aria-level={1} testID={titleTestID}>
              {title}
            </Heading>
            {subtitle ? (
              <Body size="md" color="fg-moderate">
                {subtitle}
              </Body>
            ) : null}
          </View>
          <View className="grow gap-md">{children}</View>
          {actions ? <View className="gap-xs">{actions}</View> : null}
          {showResponsibleGamingFooter && <ResponsibleGamingFooter />}
        </View>
      </ScrollView>
    </KycScreenBackground>
  );
}
