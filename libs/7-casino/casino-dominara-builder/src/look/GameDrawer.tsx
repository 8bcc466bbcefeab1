import { useIsDesktopWeb } from '@varantis/sportsbook-shared';
import { Drawer } from '@varantis/ui/Drawer';
import { cx } from '@varantis/ui/styling';
import type { ComponentProps } from 'react';

/** On a desktop as wide as the game, which has a small window of its own there. */
export function GameDrawer({ className, ...drawer }: ComponentProps<typeof Drawer>) {
  const isDesktop = useIsDesktopWeb();
  return <Drawer {...drawer} className={cx(className, isDesktop && 'w-full max-w-[375px] self-center')} />;
}
