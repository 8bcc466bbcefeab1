/*
 * Builds the real-money notice as one line of runs and shows it as a disclaimer paragraph. The
 * region chooses the helpline, the site and the ending together, so that the three belong to the
 * same country.
 */
import { isCanadianRegion } from '@varantis/core-jurisdiction';
import type { LinkOpener } from '../Link/openLink';
import type { Run } from './disclaimerLines';
import { DisclaimerText } from './DisclaimerText';
import { publicSites } from './responsibleGaming';

/**
 * Without a region the general wording is used. The phone numbers are plain runs and cannot be
 * pressed; only the site is a link.
 */
export const realMoneyNotice = (regionCode = ''): Run[] => {
  const isCanadian = isCanadianRegion(regionCode);
  return [
    'This is a real money gambling app. ',
    'Please gamble responsibly',
    '. Only wager what you can afford. If you or someone you know has a gambling problem, ',
    isCanadian ? 'call 1-877-303-2642' : 'call 1-800-GAMBLER,',
    ' visit ',
    isCanadian ? publicSites.canadianHelp : publicSites.generalHelp,
    isCanadian ? '.' : ' or call 1-800-522-4700 for help.',
  ];
};

/** The notice that the app store asks of apps that take real money. */
export const GoogleRequiredRGDisclaimer = ({
  regionCode,
  onLinkPress,
}: {
  regionCode?: string;
  onLinkPress?: LinkOpener;
}) => <DisclaimerText lines={[realMoneyNotice(regionCode)]} onLinkPress={onLinkPress} />;
