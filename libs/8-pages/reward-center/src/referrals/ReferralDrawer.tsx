/*
 * Makes the terms drawer and the how-it-works drawer from one shared sheet. The sheet keeps its
 * open state to itself and gives its owner a handle to change it; its close controls set the same
 * state. An opened drawer whose content is missing stays empty apart from its frame.
 */
import type { ReferralStep } from '@varantis/reward-center-data/referrals';
import { HtmlContent } from '@varantis/sportsbook-shared/htmlContent';
import { Button } from '@varantis/ui/Button';
import { Drawer, type DrawerHandleMethods } from '@varantis/ui/Drawer';
import { type ReactNode, type Ref, useImperativeHandle, useState } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { ReferralHowItWorks } from './ReferralHowItWorks';

interface ReferralDrawerProps {
  ref?: Ref<DrawerHandleMethods>;
  id?: string;
  label: string;
  /** Beside the button that closes it. */
  title?: string;
  /** The content scrolls by itself. */
  ownScroll?: boolean;
  children?: ReactNode;
}

/** A sheet that its owner opens through its handle, and that the player closes. */
function ReferralDrawer({ ref, id, label, title, ownScroll = false, children }: ReferralDrawerProps) {
  const [isOpen, setIsOpen] = useState(false);
  const { height } = useWindowDimensions();
  // The handle speaks of snap points, but this sheet is just open or closed: both snap calls open
  // it, and the index is 1 or 0. It is made anew whenever `isOpen` changes, so read it from the
  // ref at each use; a kept copy would go on giving the old state.
  useImperativeHandle(
    ref,
    () => ({
      open: () => setIsOpen(true),
      close: () => setIsOpen(false),
      snapTo: () => setIsOpen(true),
      snapToIndex: () => setIsOpen(true),
      getState: () => (isOpen ? 'open' : 'closed'),
      getSnapIndex: () => (isOpen ? 1 : 0),
      getSnapPoints: () => [],
      isClosed: () => !isOpen,
      isSheet: () => false,
    }),
    [isOpen],
  );
  // With `ownScroll` the drawer does not scroll and the content gets a fixed height to scroll in:
  // 480 in a window 800 high. Otherwise the content starts at 240 or more and the drawer scrolls.
  return (
    <Drawer
      testID={id}
      accessibilityLabel={label}
      title={title}
      open={isOpen}
      onOpenChange={setIsOpen}
      openValue="20%"
      showClose
      rounded="lg"
      scrollable={!ownScroll}
      footer={
        <View className="px-md py-sm">
          <Button fluid size="md" text="Close" onPress={() => setIsOpen(false)} />
        </View>
      }
    >
      <View className="px-md pt-sm pb-md" style={ownScroll ? { height: height * 0.6 } : { minHeight: height * 0.3 }}>
        {children}
      </View>
    </Drawer>
  );
}

const TERMS = 'Terms and Conditions';

export const TermsDrawer = ({ ref, termsHtml }: { ref?: Ref<DrawerHandleMethods>; termsHtml?: string | null }) => (
  <ReferralDrawer ref={ref} id="referral-terms-overlay" label={TERMS} title={TERMS} ownScroll>
    {termsHtml ? <HtmlContent scrollable title={TERMS} html={termsHtml} /> : null}
  </ReferralDrawer>
);

/**
 * Passes no `title`, since the steps bring their own heading.
 */
export const HowItWorksDrawer = ({
  ref,
  steps,
}: {
  ref?: Ref<DrawerHandleMethods>;
  steps?: readonly ReferralStep[];
}) => (
  <ReferralDrawer ref={ref} id="referral-how-it-works-overlay" label="How It Works">
    {steps ? <ReferralHowItWorks steps={steps} /> : null}
  </ReferralDrawer>
);
