import { removePipes } from '@varantis/sportsbook-shared/api';
import type { SportsMenuItem } from '@varantis/sportsbook-shared/sportsMenu';
import { ListRow } from '@varantis/ui/ListRow';
import { Overlay } from '@varantis/ui/Overlay';
import { useFocusEffect, useRouter } from 'expo-router';
import { useCallback } from 'react';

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
  useFocusEffect(useCallback(() => () => onOpenChange(false), [onOpenChange]));
  const choose = (id: string | undefined) => {
    onOpenChange(false);
    if (id !== competitionId) router.setParams({ competitionId: id, tab: undefined, secondaryTab: undefined });
  };
  const choices = [{ id: undefined, name: `All ${sport.name}` }, ...competitionsOf(sport)];
  return (
    <Overlay
      type="sheet"
      open={open}
      onOpenChange={onOpenChange}
      showNavBar
      showClose
      navTitle={sport.name}
      accessibilityLabel={sport.name}
    >
      {choices.map(({ id, name }, index) => (
        <ListRow
          key={id ?? ''}
          label={removePipes(name)}
          selected={id === competitionId}
          showDivider={index < choices.length - 1}
          onPress={() => choose(id)}
        />
      ))}
    </Overlay>
  );
}
