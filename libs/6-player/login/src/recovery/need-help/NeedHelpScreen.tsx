/*
 * Lists the help entries for login trouble inside `NeedHelpFrame`: recovering the email address,
 * resetting the password, or reading the FAQs. The two recovery rows push their route, so going
 * back returns here, while the FAQ row opens a support link made for the current jurisdiction.
 * Closing the frame and pressing Cancel share one handler.
 */
import { FlowLinkRow } from '@varantis/account-flow';
import { appRoutePaths } from '@varantis/account-flow/routes';
import { getHelpTopicUrl } from '@varantis/account-flow/support';
import { openSupportLink } from '@varantis/core-deeplinking';
import { useCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { Button } from '@varantis/ui/Button';
import { Body, Heading } from '@varantis/ui/Typography';
import { useRouter } from 'expo-router';
import { View } from 'react-native';
import { NeedHelpFrame } from './NeedHelpFrame';

/**
 * A help topic with its anchor, turned into a full address by `getHelpTopicUrl`. The comma and
 * question mark style of the anchor is part of the key, so keep it verbatim.
 */
const LOGIN_FAQ = 'my-account#i-have-forgotten-my-login-details,-what-should-i-do';

/** The ways out for a player who can't log in. */
export function NeedHelpScreen() {
  const router = useRouter();
  const { jurisdictionCode } = useCurrentJurisdiction();
  // Opened directly, this screen has nothing to go back to. It is then replaced by the start page,
  // so that going back doesn't reopen the help.
  const cancel = () => (router.canGoBack() ? router.back() : router.replace('/'));
  return (
    <NeedHelpFrame onClose={cancel}>
      <View className="gap-2xs pb-sm">
        <Heading size="xl-bold" role="heading" aria-level={1}>
          Need help?
        </Heading>
        <Body color="fg-moderate">Let us help you log in</Body>
      </View>
      <FlowLinkRow
        label="I forgot my email address"
        rightIcon="ui_chevron_right"
        onPress={() => router.push(appRoutePaths.support.forgotEmailAddress)}
      />
      <FlowLinkRow
        label="I forgot my password"
        rightIcon="ui_chevron_right"
        onPress={() => router.push(appRoutePaths.support.forgotPassword)}
      />
      <FlowLinkRow
        label="Login FAQs"
        rightIcon="ui_launch"
        onPress={() => openSupportLink(getHelpTopicUrl(LOGIN_FAQ, jurisdictionCode))}
      />
      <View className="grow justify-end pt-md">
        <Button fluid size="lg" type="minimal" text="Cancel" onPress={cancel} />
      </View>
    </NeedHelpFrame>
  );
}
