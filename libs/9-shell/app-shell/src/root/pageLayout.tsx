import { coverablePage } from '@varantis/modal-shell';
import type { Stack } from 'expo-router';
import type { ComponentProps } from 'react';
import { ScreenStatusBar } from './ScreenStatusBar';
import { SessionClockFrame } from './SessionClockFrame';

/** Around each page of a root stack. */
export const pageLayout: ComponentProps<typeof Stack>['screenLayout'] = (screen) => {
  const { name, key } = screen.route;
  const { presentation } = screen.options;
  // Through the lowest one shows no other, whose clock would be in sight.
  const isLowest = screen.navigation.getState().routes[0]?.key === key;
  return (
    <>
      <ScreenStatusBar routeName={name} presentation={presentation} />
      <SessionClockFrame routeName={name} presentation={isLowest ? undefined : presentation}>
        {coverablePage(screen)}
      </SessionClockFrame>
    </>
  );
};
