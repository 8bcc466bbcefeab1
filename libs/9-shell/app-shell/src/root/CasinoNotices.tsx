/*
 * Gives the W2G overlay its animation: a looping vector drawing that takes width and height from
 * its caller.
 */
import { W2GNotificationOverlay } from '@varantis/casino-bridge/notices';
import { CELEBRATION, VectorAnimation } from '@varantis/casino-ui/animation';

const Celebration = (size: { width: number; height: number }) => (
  <VectorAnimation source={CELEBRATION} loop {...size} />
);

export const CasinoNotices = () => <W2GNotificationOverlay Animation={Celebration} />;
