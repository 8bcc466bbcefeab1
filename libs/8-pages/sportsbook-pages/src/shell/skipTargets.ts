import { enterPart } from '@varantis/platform';

export const CONTENT_ID = 'content';
export const BETSLIP_ID = 'betslip';

export const skipToContent = () => enterPart(document.getElementById(CONTENT_ID));

/** To the first stake, or to what the slip begins with while there is none. */
export function skipToBetslip() {
  const slip = document.getElementById(BETSLIP_ID);
  const stake = slip?.querySelector<HTMLElement>('input[aria-label^="Wager"]:not([inert] *)');
  if (stake) stake.focus();
  else enterPart(slip);
}
