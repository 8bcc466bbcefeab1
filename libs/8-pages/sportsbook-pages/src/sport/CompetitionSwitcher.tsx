/*
 * Lists a sport's competitions under a first row for the whole sport. Pressing a row closes the
 * list and writes the choice into the route's parameters, from which the page reads it again.
 */
import { useIsDesktopWeb } from '@varantis/sportsbook-shared';
import { removePipes } from '@varantis/sportsbook-shared/api';
import type { SportsMenuItem } from '@varantis/sportsbook-shared/sportsMenu';
import { Drawer } from '@varantis/ui/Drawer';
import { ListRow } from '@varantis/ui/ListRow';
import { Overlay } from '@varantis/ui/Overlay';
import { useFocusEffect, useRouter } from 'expo-router';
import { useCallback } from 'react';
import { View } from 'react-native';

import { competitionsOf } from './sportPageRules';

interface CompetitionSwitcherProps {
  sport: SportsMenuItem;
  competitionId: string | undefined;
  open: boolean;
  onOpenChange: (open: boolean) => void;
}

/** The sport's competitions, in a drawer or, on desktop web, a dialog. A choice takes the page's place in the history. */
export function CompetitionSwitcher({ sport, competitionId, open, onOpenChange }: CompetitionSwitcherProps) {
  const router = useRouter();
  const isDesktopWeb = useIsDesktopWeb();
  // The cleanup closes the list when the page loses focus. It also runs when `onOpenChange`
  // changes identity, so an unstable callback would close the list while it is in use.
  useFocusEffect(useCallback(() => () => onOpenChange(false), [onOpenChange]));
  const choose = (id: string | undefined) => {
    onOpenChange(false);
    // The open tabs belong to the old choice, so they are cleared with it. Pressing the current
    // row only closes the list.
    if (id !== competitionId) router.setParams({ competitionId: id, tab: undefined, secondaryTab: undefined });
  };
  // The undefined id matches a page without a competition, which marks this row as selected there.
  const choices = [{ id: undefined, name: `All ${sport.name}` }, ...competitionsOf(sport)];
  const rows = choices.map(({ id, name }, index) => (
    <ListRow
      key={id ?? ''}
      label={removePipes(name)}
      selected={id === competitionId}
      showDivider={index < choices.length - 1}
      onPress={() => choose(id)}
    />
  ));
  const frame = { open, onOpenChange, showClose: true, accessibilityLabel: sport.name };
  return isDesktopWeb ? (
    <Overlay {...frame} type="modal" size="lg" showNavBar navTitle={sport.name}>
      <View>{rows}</View>
    </Overlay>
  ) : (
    <Drawer {...frame} title={sport.name}>
      <View className="px-md pb-xs">{rows}</View>
    </Drawer>
  );
}
