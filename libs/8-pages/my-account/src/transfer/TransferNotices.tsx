/*
 * Shows the notices about a balance transfer: a banner that can be pressed for details, and a
 * modal that holds them. Whether each is visible lives in `multiStateTransfer$`, shared with the
 * header, so the handlers here change that state and keep none of their own. The modal takes its
 * words from the transfer status.
 */
import { useUser } from '@varantis/core-auth';
import { useVrnPamMultiStateTransferStatusFlag } from '@varantis/feature-flags';
import {
  closeMultiStateTransferModal,
  multiStateTransfer$,
  openMultiStateTransferModalFromBanner,
} from '@varantis/global-header';
import { useValue } from '@varantis/state';
import { Overlay } from '@varantis/ui/Overlay';
import { Pressable } from '@varantis/ui/Pressable';
import { StatusMessage } from '@varantis/ui/StatusMessage';
import { Body } from '@varantis/ui/Typography';
import { movingTexts } from './transferTexts';
import { useMultiStateTransferStatus } from './useMultiStateTransferStatus';

/**
 * The whole bar is one button, so its label names both the news and what a tap does.
 */
const MultiStateTransferSuccessBanner = () => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel="Balance transfer complete. Tap to view details."
    className="vui-focus-inset min-h-[44px] w-full flex-row items-center justify-between bg-status-positive px-md py-xs"
    onPress={openMultiStateTransferModalFromBanner}
  >
    <StatusMessage
      status="positive"
      text="Balance Successfully Updated."
      textColor="fg-inverse"
      iconColor="fg-inverse"
    />
    <Body size="sm-bold" color="fg-inverse">
      View Details
    </Body>
  </Pressable>
);

/**
 * Stays mounted while closed, so its status query is already in use before the modal opens.
 */
function MultiStateTransferInfoModal({ open }: { open: boolean }) {
  const { user } = useUser();
  // With one account or no user the second argument is false, and the hook asks for nothing.
  const { status, error } = useMultiStateTransferStatus(user?.globalId, (user?.multiverse.length ?? 0) > 1);
  // Title and message are chosen one by one: an empty or absent one from the ledger falls back to
  // the fixed text, while the other is kept.
  const moving = movingTexts(error);
  const isRetrying = status === 'RETRYING';
  return (
    <Overlay
      open={open}
      size="sm"
      ctaInline={false}
      showClose
      dataQa="multi-state-transfer-info-modal"
      onOpenChange={closeMultiStateTransferModal}
      content={{
        title: isRetrying ? moving.title : 'Balance transfer complete',
        body: isRetrying ? moving.message : 'Your balance is now fully restored. Wager on!',
        primaryCta: 'Got It',
        primaryButton: { accessibilityLabel: 'Got It', onPress: closeMultiStateTransferModal },
      }}
    />
  );
}

/** Under the header: the news that a player's money has arrived from another state. */
export function TransferNotices() {
  const { isAuthenticated } = useUser();
  const isOn = useVrnPamMultiStateTransferStatusFlag();
  const { bannerVisible, modalOpen } = useValue(multiStateTransfer$);
  // Has to come after the hooks above, since React needs them to run in the same order on each
  // render.
  if (!isAuthenticated || !isOn) return null;
  return (
    <>
      {bannerVisible && <MultiStateTransferSuccessBanner />}
      <MultiStateTransferInfoModal open={modalOpen} />
    </>
  );
}
