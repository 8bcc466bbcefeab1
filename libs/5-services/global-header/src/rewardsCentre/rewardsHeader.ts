import { tabRootHeader } from '../pageHeader/builders';
import { UNBRANDED_PAGE_BACKGROUND } from '../pageHeader/defaults';

/** Above every page of the rewards centre's own tabs. */
export const REWARDS_HEADER = tabRootHeader({
  title: 'Rewards',
  titleIcon: 'icon_ui_promotions',
  background: UNBRANDED_PAGE_BACKGROUND,
});
