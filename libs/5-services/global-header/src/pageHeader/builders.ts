import type { PageHeaderConfig } from './types';

/** The first page of a tab: an upper-cased title, no way back. */
export const tabRootHeader = ({
  title,
  titleIconSize = 'lg',
  ...rest
}: PageHeaderConfig & { title: string }): PageHeaderConfig => ({
  showLogo: false,
  title: title.toUpperCase(),
  titleIconSize,
  ...rest,
});

export const subpageHeader = ({ title, titleIconSize = 'lg', ...rest }: PageHeaderConfig = {}): PageHeaderConfig => ({
  showLogo: false,
  showBackButton: true,
  ...(title && { title: title.toUpperCase() }),
  titleIconSize,
  ...rest,
});
