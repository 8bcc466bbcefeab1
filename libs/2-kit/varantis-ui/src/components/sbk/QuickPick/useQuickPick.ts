/*
 * Derives what a card draws from its props and owns its one piece of state, whether the legs are
 * unfolded. The result is a single bundle that the layouts pass down.
 */
import { useState } from 'react';
import { parseIconString } from '../../core/Image/iconStrings';
import { useWithTeams } from '../Teams';
import { computeTitle, makeAriaLabel, resolveBackgroundColors, resolveTeamInfo } from './quickPickRules';
import { quickPickStyles } from './quickPickStyles';
import type { QuickPickProps } from './types';

/**
 * The leg list uses this as its folded count too, so the two agree: three legs show in full, four
 * fold to three.
 */
export const FOLDED_LEGS = 3;

export function useQuickPick(props: QuickPickProps) {
  const { id, legs = [], badge = 'qp', team, teams, competitionType, fluid, fullHeight, disabled } = props;
  const [isExpanded, setExpanded] = useState(false);
  const variant = props.variant === 'minimal' ? 'minimal' : 'default';
  const isExpandable = props.height === 'expandable' && legs.length > FOLDED_LEGS;
  const _title = computeTitle(props.title, Boolean(props.suppressDefaultTitle), badge, legs.length).trim();
  const _teamInfo = useWithTeams(() =>
    resolveTeamInfo({ parsedIconString: parseIconString(props.promo?.image), team, teams, competitionType }),
  );

  // `isExpanded` is the value from the current render, so the report gives the state before the
  // press even though the setter has run.
  const onExpand = () => {
    if (!props.disableShowMoreClick) setExpanded(!isExpanded);
    props.onExpandClick?.({
      id,
      isExpandable: props.disableShowMoreClick ? props.setExpandedState !== undefined : isExpanded,
    });
  };

  // The derived values follow the spread so that defaults and narrowed values replace the raw
  // props.
  return {
    _props: {
      ...props,
      legs,
      badge,
      variant,
      isFlex: props.isFlex ?? badge === 'flex',
      isExpanded,
      isExpandable,
      onExpand,
      _title,
      _ariaLabel: makeAriaLabel(_title, legs.length, props.sponsorName),
      _teamInfo,
      _colors: resolveBackgroundColors({ teamInfo: _teamInfo, isLive: props.isLive }),
      _classes: quickPickStyles({ variant, fluid, fullHeight, isExpandable, disabled }),
    },
  };
}

export type QuickPickBundle = ReturnType<typeof useQuickPick>;
