import {
  subpageHeader,
  tabRootHeader,
  UNBRANDED_PAGE_BACKGROUND as background,
  usePageHeaderConfig,
  type PageHeaderConfig,
} from '@varantis/global-header';
import { comingPages, type ComingPage } from './comingPages';

/** The first pages of the tabs; every other page has a way back. */
const tabRootIcons: Partial<Record<ComingPage, string>> = {
  casino: 'icon_ui_casino',
};

function headerOf(page: ComingPage): PageHeaderConfig {
  const title = comingPages[page];
  const titleIcon = tabRootIcons[page];
  return titleIcon ? tabRootHeader({ title, titleIcon, background }) : subpageHeader({ title, background });
}

export function ComingPageHeader({ page }: { page: ComingPage }) {
  usePageHeaderConfig(headerOf(page));
  return null;
}
