/*
 * Tells a player that the daily time limit has ended their session, and holds the screen until
 * they press OK. The hook decides when it opens, from a fresh logout reason or from a limit
 * recovered at the start of the app, and this component adds the wording, the tracking and the way
 * out. New Jersey gets an extra helpline paragraph.
 */
import { resetNavigationStack } from '@varantis/core-auth';
import { Body } from '@varantis/ui/Body';
import { LAYER_Z_INDEX } from '@varantis/ui/Layer';
import { Overlay } from '@varantis/ui/Overlay';
import { useEffect } from 'react';
import { trackResponsibleGaming } from '../analytics';
import { useGamingLimitsLogoutModal } from './useGamingLimitsLogoutModal';

const GamingLimitsLogoutModalBody = ({ isNJ }: { isNJ: boolean }) => (
  <>
    <Body className="text-center">
      {'You have exceeded your Daily Time Limit for today as per your '}
      <Body size="md-bold">Responsible Gaming limits</Body>. You will be able to login again tomorrow.
    </Body>
    {isNJ && (
      <Body className="text-center">
        If you or someone you know has a gambling problem and wants help, call 1-800-GAMBLER.
      </Body>
    )}
  </>
);

/** Why a player was logged out in the middle of the day. Shown to nobody in particular: they are logged out. */
export function GamingLimitsLogoutModal() {
  const { isOpen, isNJ, dismiss } = useGamingLimitsLogoutModal();
  // Tied to the flag, so it counts once for each opening and not for each render.
  useEffect(() => {
    if (isOpen) trackResponsibleGaming('session_limit_modal_shown', { metric: 'session_limit_modal.shown' });
  }, [isOpen]);

  const confirm = () => {
    trackResponsibleGaming('session_limit_modal_dismissed', { metric: 'session_limit_modal.dismissed' });
    // Closing happens before the first await inside, so the navigation need not wait for the
    // record on the device to be cleared.
    void dismiss();
    resetNavigationStack('/');
  };

  return (
    <Overlay
      open={isOpen}
      mustBeRead
      stayOpen
      showClose={false}
      size="lg"
      zIndex={LAYER_Z_INDEX.notice}
      dataQa="gaming-limits-logout-modal"
      content={{
        title: 'Exceeded your daily time limit',
        body: <GamingLimitsLogoutModalBody isNJ={isNJ} />,
        primaryCta: 'OK',
        primaryButton: { size: 'lg', onPress: confirm },
      }}
    />
  );
}
