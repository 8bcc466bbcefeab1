import type { StraightModel } from '@varantis/betslip-data/store';
import { useState } from 'react';
import { lineInPlay, selectionName } from '../selection/lineText';
import { SelectionLine } from '../selection/SelectionLine';
import { BuyingPointsSheet } from './BuyingPointsSheet';

/** A selection's name with its line, which opens the choice of lines where the market has several. */
export function BuyableLine({ straight }: { straight: StraightModel }) {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <>
      <SelectionLine
        name={selectionName(straight)}
        line={lineInPlay(straight)}
        selectionType={straight.selectionType}
        injuryProtectionEligible={straight.injuryProtectionEligible}
        onLinePress={straight.hasMovingLines ? () => setIsOpen(true) : undefined}
      />
      {isOpen ? <BuyingPointsSheet straight={straight} onClose={() => setIsOpen(false)} /> : null}
    </>
  );
}
