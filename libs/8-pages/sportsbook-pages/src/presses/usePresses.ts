import { betslipStore$, requestOpenFullBetslip, setFullBetslipSegment } from '@varantis/betslip-data/store';
import { useIsNationalMode } from '@varantis/core-jurisdiction';
import type { MarketGroupProps, SportsbookMaps } from '@varantis/sportsbook-shared/markets';
import type { PageTrackingDetails, QuickPickSection, TemplateView } from '@varantis/sportsbook-shared/tracking';
import { useCallback } from 'react';

import { useNationalMode } from '../nationalMode/NationalModeProvider';
import { onQuickPickClicked, onSelectionClicked, type PressedQuickPick } from './presses';
import {
  transformMovingLineToSelectionInput,
  transformStandardToSelectionInput,
  type PressedButton,
  type PressedLeg,
} from './selectionInputs';

// The handlers keep their identity while their inputs do: hundreds of rows hold them.

export interface ButtonPress {
  selection: PressedButton;
  context?: { templateView?: TemplateView };
}

/** Without a jurisdiction a press only asks the player to log in. */
function useWhereBettable<Press>(onPress: (press: Press) => void): (press: Press) => void {
  const isNational = useIsNationalMode();
  const { openStateSelector } = useNationalMode();
  return useCallback(
    (press) => (isNational ? openStateSelector() : onPress(press)),
    [isNational, openStateSelector, onPress],
  );
}

/** The `onSelectionClick` of a market template or row. */
export function useOnSelectionClicked(
  marketGroup: MarketGroupProps,
  pageTrackingDetails: PageTrackingDetails,
  defaultTemplateView?: TemplateView,
) {
  return useWhereBettable(
    useCallback(
      ({ selection, context }: ButtonPress) => {
        const view = context?.templateView ?? defaultTemplateView;
        onSelectionClicked(selection, marketGroup, pageTrackingDetails, transformStandardToSelectionInput, view);
      },
      [marketGroup, pageTrackingDetails, defaultTemplateView],
    ),
  );
}

/** The same for a slider of moving lines, whose `sportsbook` follows the pushed lines. */
export function useOnMovingLineSelectionClicked(
  marketGroup: MarketGroupProps,
  sportsbook: SportsbookMaps,
  pageTrackingDetails: PageTrackingDetails,
) {
  return useWhereBettable(
    useCallback(
      ({ selection, context }: ButtonPress) => {
        const current = { ...marketGroup, sportsbook };
        onSelectionClicked(
          selection,
          current,
          pageTrackingDetails,
          transformMovingLineToSelectionInput,
          context?.templateView,
        );
      },
      [marketGroup, sportsbook, pageTrackingDetails],
    ),
  );
}

/** The handler takes the card's legs. A press that leaves several selections opens the betslip on its parlays. */
export function useOnQuickPickClicked(
  quickPick: PressedQuickPick | null | undefined,
  position: number | undefined,
  context: QuickPickSection | undefined,
  pageTrackingDetails: PageTrackingDetails,
  isEdited?: boolean,
  isEditFlow?: boolean,
) {
  return useWhereBettable(
    useCallback(
      (legs: readonly PressedLeg[]) => {
        onQuickPickClicked(quickPick, legs, position, context, pageTrackingDetails, isEdited, isEditFlow);
        if (betslipStore$.straights.peek().length <= 1) return;
        setFullBetslipSegment('parlay');
        requestOpenFullBetslip();
      },
      [quickPick, position, context, pageTrackingDetails, isEdited, isEditFlow],
    ),
  );
}
