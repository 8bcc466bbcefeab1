/*
 * Shows the player's own logout, first as progress and then as a confirmation with a helpline. The
 * code that logs out moves manualLogout$ from "loading" to "success", and this modal only follows
 * that status. Dismissing sets it back to "idle", which ends the modal's turn.
 */
import { useCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { useValue } from '@varantis/state';
import { Body } from '@varantis/ui/Body';
import { Button } from '@varantis/ui/Button';
import { Loading } from '@varantis/ui/Loading';
import { LAYER_Z_INDEX } from '@varantis/ui/Layer';
import { Overlay } from '@varantis/ui/Overlay';
import { View } from 'react-native';
import { useIsCurrentAuthModal } from '../currentAuthModal';
import { AddressLink } from '../rgText/AddressLink';
import { manualLogout$, manualLogoutActions } from './manualLogout';
import { getManualLogoutHelpline } from './manualLogoutHelplines';

/**
 * Both the title and the spoken label of the progress bar.
 */
const LOGGING_OUT = 'Logging out...';

/**
 * The outer view speaks for the whole as one progress bar; the spinner inside is hidden from
 * screen readers so that it is not announced as well.
 */
const Progress = () => (
  <View accessible accessibilityRole="progressbar" accessibilityLabel={LOGGING_OUT} className="items-center py-md">
    <View importantForAccessibility="no-hide-descendants" aria-hidden>
      <Loading size="xl" />
    </View>
  </View>
);

function Confirmation() {
  const { jurisdictionCode } = useCurrentJurisdiction();
  // The code is lowercased before the lookup, so "MS" and "ms" give the same number.
  const { display, phone } = getManualLogoutHelpline(jurisdictionCode);
  return (
    <>
      <Body size="sm" className="text-center">
        {
          'You have successfully logged out of your account. If you or someone you know has a gambling problem and wants help, call '
        }
        <AddressLink address={phone} size="sm-bold" color="fg-text-link" accessibilityLabel={`Call ${display}`}>
          {display}
        </AddressLink>
        .
      </Body>
      <Button
        fluid
        size="lg"
        text="Close"
        accessibilityLabel="Close logout confirmation"
        testID="manual-logout-close-button"
        onPress={manualLogoutActions.dismiss}
      />
    </>
  );
}

/** From the player's own logout to its confirmation. */
export function ManualLogoutModal() {
  // A forced logout takes precedence: if its reason arrives meanwhile, this modal steps aside, and
  // returns afterwards unless the status is "idle" by then.
  const isCurrent = useIsCurrentAuthModal('manual-logout');
  // Past the isCurrent check the status is not "idle", so not loading means "success".
  const isLoading = useValue(() => manualLogout$.status.get() === 'loading');
  if (!isCurrent) return null;
  // While loading there is no close button and the overlay stays open. A logout that ends in
  // neither complete nor dismiss would leave the player behind it.
  return (
    <Overlay
      open
      type="modal"
      size="lg"
      showClose={!isLoading}
      stayOpen={isLoading}
      dataQa="manual-logout-modal"
      zIndex={LAYER_Z_INDEX.notice}
      onOpenChange={manualLogoutActions.dismiss}
      content={{ title: isLoading ? LOGGING_OUT : 'You successfully logged out' }}
    >
      {isLoading ? <Progress /> : <Confirmation />}
    </Overlay>
  );
}
