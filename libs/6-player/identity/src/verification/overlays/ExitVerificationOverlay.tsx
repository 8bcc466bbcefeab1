/*
 * Asks before the player gives up verification. `open` is fixed and there is no local state, so
 * each way of closing goes through `flowActions.closeOverlay`. Only the exit button goes home as
 * well; the cross and "Go Back" leave the player where they were.
 */
import { useIsKycVerified } from '@varantis/core-kyc/store';
import { useIsDesktopWeb } from '@varantis/sportsbook-shared';
import { Button } from '@varantis/ui/Button';
import { Overlay } from '@varantis/ui/Overlay';
import { Body } from '@varantis/ui/Typography';
import { usePathname, useRouter } from 'expo-router';
import { useEffect } from 'react';
import { View } from 'react-native';
import { trackVerificationDocumentCanceled } from '@varantis/sign-up-journey/analytics';
import { exitToHome } from '../../exits/exits';
import { DOCS_JOURNEY_ROUTES, flowActions } from '@varantis/sign-up-journey/flow';
import { currentRegisteredState, verificationEntryPoint } from '../verifyContext';

export function ExitVerificationOverlay() {
  const router = useRouter();
  const path = usePathname();
  const isDesktop = useIsDesktopWeb();
  const isVerified = useIsKycVerified();
  // An answer that was under way can settle the question.
  useEffect(() => {
    // Runs on mount too, so a player who is verified by then isn't asked at all.
    if (isVerified) flowActions.closeOverlay();
  }, [isVerified]);
  function exit() {
    flowActions.closeOverlay();
    // Only the last part of the path counts: "/verification/capture" is looked up as "capture". A
    // cancellation is reported just for the routes in this set, and other screens are left without
    // a report.
    if (DOCS_JOURNEY_ROUTES.has(path.split('/').at(-1) ?? '')) {
      trackVerificationDocumentCanceled({
        entryPoint: verificationEntryPoint(),
        registeredState: currentRegisteredState(),
      });
    }
    // Comes last, so that the entry point and the registered state are read for the report before
    // the navigation begins.
    exitToHome(router);
  }
  return (
    <Overlay
      open
      type={isDesktop ? 'modal' : 'half-sheet'}
      textAlign="left"
      showClose
      onOpenChange={() => flowActions.closeOverlay()}
      content={{ title: 'Exit Verification?' }}
    >
      <Body size="md" color="fg-moderate">
        You are about to exit before verifying your account. You will not be able to deposit and play until you are
        verified.
      </Body>
      <View className="gap-xs pt-md">
        <Button fluid size="lg" text="Exit Verification" testID="verification-confirm-exit" onPress={exit} />
        <Button
          fluid
          type="minimal"
          size="sm"
          text="Go Back"
          testID="verification-cancel-exit"
          onPress={() => flowActions.closeOverlay()}
        />
      </View>
    </Overlay>
  );
}
