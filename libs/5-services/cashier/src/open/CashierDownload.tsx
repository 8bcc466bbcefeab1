/*
 * Shows how the fetch of the cashier's code stands while a press waits for it: a loader while
 * `download$` is 'running', a dialog once it is 'failed'. Independently of that, it fetches the
 * code ahead in an idle moment, which leaves `download$` untouched.
 */
import { authState, AuthStatus } from '@varantis/core-auth';
import { useApiUniverse } from '@varantis/core-jurisdiction';
import { whenIdle } from '@varantis/platform';
import { useValue } from '@varantis/state';
import { Layer } from '@varantis/ui/Layer';
import { Overlay } from '@varantis/ui/Overlay';
import { useEffect } from 'react';
import { FullViewLoader } from '../parts/FullViewLoader';
import { download$, fetchAhead } from './openCashier';

/**
 * Closes the dialog; the next press starts a new fetch, since nothing was kept from the failed
 * one.
 */
const dismiss = () => download$.set('none');

/** What a player sees who was faster than the cashier's code, or had no network for it. */
export function CashierDownload() {
  // Undefined until the player is authenticated, so nothing is fetched ahead for a visitor.
  const player = useValue(() =>
    authState.status.get() === AuthStatus.AUTHENTICATED ? authState.user.get()?.globalId : undefined,
  );
  const universe = useApiUniverse();
  useEffect(() => (player && universe ? whenIdle(() => void fetchAhead()) : undefined), [player, universe]);
  const download = useValue(download$);
  return (
    <>
      {download === 'running' ? (
        <Layer active zIndex="top">
          <FullViewLoader />
        </Layer>
      ) : null}
      <Overlay
        open={download === 'failed'}
        zIndex="top"
        onOpenChange={dismiss}
        content={{
          icon: { name: 'icon_ui_warning', size: '2xl', color: 'status-alert' },
          title: 'There was an error loading the cashier',
          body: 'There was a problem loading the cashier. Please try again later.',
          primaryCta: 'Close',
          primaryButton: { onPress: dismiss },
        }}
      />
    </>
  );
}
