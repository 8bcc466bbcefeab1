/*
 * Gives the winnings pages a common frame: a header with a back button and the title, a scrolling
 * body, and a link to the claim policy that stays below it. The frame leaves what "back" means to
 * its caller and draws the state or content that it is given as children. It works both inside a
 * modal shell, where it adds a close button, and outside one.
 */
import { useInsets } from '@varantis/ui/Layer';
import { getHelpTopicUrl } from '@varantis/account-flow/support';
import { useCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { ModalCloseButton, useModalShellInternal, useModalShellScreen } from '@varantis/modal-shell';
import { Icon } from '@varantis/ui/Icon';
import { Link } from '@varantis/ui/Link';
import { Pressable } from '@varantis/ui/Pressable';
import { Body, Display } from '@varantis/ui/Typography';
import type { ReactNode } from 'react';
import { ScrollView, View } from 'react-native';

/** The help centre's page on prizes that are reported. */
const useTaxReportableWinningInfoUrl = (): string =>
  getHelpTopicUrl('my-account#tax-reported-prizes', useCurrentJurisdiction().jurisdictionCode ?? 'nj');

/**
 * It can centre itself in the free height because the wrapper's scroll content is allowed to grow
 * to the full height.
 */
export const NoRecords = () => (
  <View className="flex-1 items-center justify-center">
    <Body color="fg-moderate">No records found</Body>
  </View>
);

interface TaxReportableWinningsViewWrapperProps {
  title: string;
  /**
   * Called on each press of the back button; the frame does no navigation itself.
   */
  onBackClick: () => void;
  children?: ReactNode;
}

export function TaxReportableWinningsViewWrapper({
  title,
  onBackClick,
  children,
}: TaxReportableWinningsViewWrapperProps) {
  // The title goes to the shell as well as into the header drawn below, so both follow the same
  // prop.
  useModalShellScreen({ size: 'account', title, transparentContent: true });
  // Without a shell there is nothing to close. A spacer of 44 pixels then takes the button's
  // place, as wide as the back button opposite, and keeps the title centred.
  const shell = useModalShellInternal();
  // While no jurisdiction is known, the link falls back to the page for "nj".
  const infoUrl = useTaxReportableWinningInfoUrl();
  // The insets become padding around the whole frame, so that the header and the link keep clear
  // of the screen's edges, not only the scrolling part.
  const { top, bottom } = useInsets();
  return (
    <View className="flex-1 bg-bg-default" style={{ paddingTop: top, paddingBottom: bottom }}>
      <View className="flex-row items-center px-lg py-sm">
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="Go back"
          onPress={onBackClick}
          className="size-[44px] items-center justify-center"
        >
          <Icon name="icon_ui_chevron_left" size="md" color="fg-default" decorative />
        </Pressable>
        <Display
          size="md-bold"
          className="flex-1 text-center uppercase"
          numberOfLines={2}
          role="heading"
          aria-level={1}
        >
          {title}
        </Display>
        {shell ? <ModalCloseButton onPress={shell.close} /> : <View className="w-[44px]" />}
      </View>
      <ScrollView className="flex-1" contentContainerClassName="grow px-lg pb-lg">
        {children}
      </ScrollView>
      <View className="items-center py-sm">
        <Link size="sm" url={infoUrl}>
          View Claim Policy
        </Link>
      </View>
    </View>
  );
}
