/*
 * Renders a page's primary and secondary navigation bars with the kit's Nav. Once loaded, both
 * take the SCROLLING settings; while loading, both show skeleton items as pills. The caller's
 * remaining props are spread last, so whatever a page passes wins over the settings chosen here.
 */
import { vuiForceDarkTheme } from '@varantis/core-buildtime-config';
import { SKELETON_NAV_ITEMS } from '@varantis/sportsbook-shared/teams';
import { Nav, type NavProps } from '@varantis/ui/Nav';
import { type ThemeKey, VUITheme } from '@varantis/ui/theme';

/** Any other prop of the kit's bar overrides the page's settings. */
interface PageNavProps extends Partial<NavProps> {
  isLoading?: boolean;
}

const PLAIN = { overlay: true, showPagination: false, showFade: false } as const;
const SCROLLING = { ...PLAIN, followSelected: true, showControls: 'hover', controlSize: 'xs' } as const;
const PILL_INSETS = { leftPadding: 8, rightPadding: 8, topPadding: 6, bottomPadding: 6 };
const PRIMARY_SKIP_LINK = { label: 'page primary navigation', anchorTag: '#skip_primary_navigation' };
const SECONDARY_SKIP_LINK = { label: 'secondary collection navigation', anchorTag: '#skip_secondary_navigation' };

export function PagePrimaryNav({
  items = [],
  isLoading,
  forceDarkTheme,
  ...rest
}: PageNavProps & { forceDarkTheme?: boolean }) {
  // Only the skeleton has a key, so React mounts a new Nav when loading ends. Without it the tab
  // bar would inherit the state of the skeleton, which starts at index -1.
  const bar = isLoading ? (
    <Nav
      {...PLAIN}
      key="loading"
      variant="pill"
      size="sm"
      skeleton
      items={SKELETON_NAV_ITEMS}
      initialActive={-1}
      leftPadding={PILL_INSETS.leftPadding}
      className={forceDarkTheme ? 'bg-transparent' : 'bg-bg-layer-one shadow-xs'}
      {...rest}
    />
  ) : (
    <Nav
      {...SCROLLING}
      variant="tab"
      size="md"
      showBottomBorder
      className="bg-transparent"
      skipLink={PRIMARY_SKIP_LINK}
      items={items}
      {...rest}
    />
  );
  return forceDarkTheme ? <VUITheme theme={vuiForceDarkTheme as ThemeKey}>{bar}</VUITheme> : bar;
}

export function PageSecondaryNav({ items = [], isLoading = false, ...rest }: PageNavProps) {
  // Loading is tested first because `items` defaults to an empty list: the skeleton must show
  // before there are items, and the bar goes away only when loading has ended without them.
  if (!isLoading && items.length === 0) return null;
  return (
    <Nav
      {...SCROLLING}
      key={isLoading ? 'loading' : 'loaded'}
      variant="pill"
      size="xs"
      type={isLoading ? 'default' : 'minimal'}
      skeleton={isLoading}
      items={isLoading ? SKELETON_NAV_ITEMS : items}
      className="border-b border-fg-minimal bg-bg-default"
      {...PILL_INSETS}
      skipLink={SECONDARY_SKIP_LINK}
      {...rest}
    />
  );
}
