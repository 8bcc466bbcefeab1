/*
 * Joins the offer in the store to its two views: the banner, and the sheet that the banner's info
 * button opens. The open state lives here, so the banner only reports a press and the sheet only
 * reports a close.
 */
import { coolOffState$ } from '@varantis/betslip-data/store';
import { welcomeOfferStore$ } from '@varantis/betslip-data/welcomeOffer';
import { useValue } from '@varantis/state';
import { useState } from 'react';
import { WelcomeOfferBanner } from './WelcomeOfferBanner';
import { WelcomeOfferSheet } from './WelcomeOfferSheet';

/** The player's welcome offer, above the first bet. Nothing for everybody who has none, or may not bet now. */
export function BetslipWelcomeOffer() {
  const [isOpen, setIsOpen] = useState(false);
  const { badgeType, bannerHeadline, bannerImageUrl, howItWorks } = useValue(welcomeOfferStore$);
  const isCoolOff = useValue(coolOffState$.isActive);
  // Stands after the hooks, because React needs the same hooks in the same order on each render.
  if (isCoolOff) return null;
  return (
    <>
      <WelcomeOfferBanner
        badgeType={badgeType}
        bannerHeadline={bannerHeadline}
        bannerImageUrl={bannerImageUrl}
        onInfoPress={() => setIsOpen(true)}
      />
      {isOpen && (
        <WelcomeOfferSheet open onClose={() => setIsOpen(false)} bannerHeadline={bannerHeadline} {...howItWorks} />
      )}
    </>
  );
}
