import { RadioGroup } from '@varantis/ui/RadioGroup';
import { useState } from 'react';
import type { ClosureReason } from './closureApi';
import { useClosureReasons } from './useClosure';

/** The chosen reason. The service's own list may come after the choice, with other ids for the same names. */
export function useChosenReason() {
  const reasons = useClosureReasons();
  const [chosen, setChosen] = useState<ClosureReason>();
  const reason = reasons.find(({ name }) => name === chosen?.name);
  const choose = (id: string) => setChosen(reasons.find((one) => one.id === id));
  return { reasons, reason, choose };
}

interface ReasonListProps {
  reasons: readonly ClosureReason[];
  value: string | undefined;
  onChange: (id: string) => void;
}

export const ReasonList = ({ reasons, value, onChange }: ReasonListProps) => (
  <RadioGroup
    accessibilityLabel="Reason"
    options={reasons.map(({ id, name }) => ({ value: id, label: name }))}
    value={value}
    onChange={onChange}
  />
);
