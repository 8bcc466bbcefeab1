/*
 * Lists a sport's competitions in a drawer, headed by a row for the whole sport, and writes the
 * choice into the route's parameters. The caller owns the open state; this component only asks for
 * changes through `onOpenChange`.
 */
import { removePipes } from '@varantis/sportsbook-shared/api';
import type { SportsMenuItem } from '@varantis/sportsbook-shared/sportsMenu';
import { Drawer } from '@varantis/ui/Drawer';
import { ListRow } from '@varantis/ui/ListRow';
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

/** The sport's competitions, in a sheet over its page. A choice takes the page's place in the history. */
export function CompetitionSwitcher({ sport, competitionId, open, onOpenChange }: CompetitionSwitcherProps) {
  const router = useRouter();
  // The cleanup runs when the page loses focus, so the sheet never stays open over another page.
  // It also runs when `onOpenChange` changes identity, so pass a stable function, or a render
  // would close the sheet.
  useFocusEffect(useCallback(() => () => onOpenChange(false), [onOpenChange]));
  const choose = (id: string | undefined) => {
    onOpenChange(false);
    // Both tab parameters are cleared because they were chosen under the previous competition.
    // Picking the current row only closes the sheet.
    if (id !== competitionId) router.setParams({ competitionId: id, tab: undefined, secondaryTab: undefined });
  };
  const choices = [{ id: undefined, name: `All ${sport.name}` }, ...competitionsOf(sport)];
  return (
    <Drawer open={open} onOpenChange={onOpenChange} showClose title={sport.name}>
      <View className="px-md pb-xs">
        {choices.map(({ id, name }, index) => (
          <ListRow
            key={id ?? ''}
            label={removePipes(name)}
            selected={id === competitionId}
            showDivider={index < choices.length - 1}
            onPress={() => choose(id)}
          />
        ))}
      </View>
    </Drawer>
  );
}
