/*
 * Shows a selection and, where its market has moving lines, makes the line pressable. A press is
 * tracked and opens the sheet, which closes again through its callback.
 */
import { trackMovingLineEvent } from '@varantis/betslip-data/analytics';
import type { StraightModel } from '@varantis/betslip-data/store';
import { useEffect, useState } from 'react';
import { lineInPlay, selectionName } from '../selection/lineText';
import { SelectionLine } from '../selection/SelectionLine';
import { BuyingPointsSheet } from './BuyingPointsSheet';

/** A selection's name with its line, which opens the choice of lines where the market has several. */
export function BuyableLine({ straight }: { straight: StraightModel }) {
  const [isOpen, setIsOpen] = useState(false);
  const { hasMovingLines, selectionId } = straight;
  // Counts one impression per selection shown, not one per render.
  useEffect(() => {
    if (hasMovingLines) trackMovingLineEvent({ type: 'impression' });
  }, [hasMovingLines, selectionId]);

  function open() {
    trackMovingLineEvent({ type: 'click' });
    setIsOpen(true);
  }
  // The sheet is mounted only while open, so each opening starts with a fresh choice and a fresh
  // attempt.
  return (
    <>
      <SelectionLine
        name={selectionName(straight)}
        line={lineInPlay(straight)}
        selectionType={straight.selectionType}
        injuryProtectionEligible={straight.injuryProtectionEligible}
        onLinePress={hasMovingLines ? open : undefined}
      />
      {isOpen ? <BuyingPointsSheet straight={straight} onClose={() => setIsOpen(false)} /> : null}
    </>
  );
}
