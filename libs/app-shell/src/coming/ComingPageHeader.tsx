/*
 * Sets the page header from the title table and draws nothing; as a component it can be mounted on
 * a condition, which a hook cannot.
 */
import { subpageHeader, UNBRANDED_PAGE_BACKGROUND as background, usePageHeaderConfig } from '@varantis/global-header';
import { comingPages, type ComingPage } from './comingPages';

export function ComingPageHeader({ page }: { page: ComingPage }) {
  usePageHeaderConfig(subpageHeader({ title: comingPages[page], background }));
  return null;
}
