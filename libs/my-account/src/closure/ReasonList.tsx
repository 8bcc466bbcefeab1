import { RadioGroup } from '@varantis/ui/RadioGroup';
import { useState } from 'react';
import type { ClosureReason } from './closureApi';
import { useClosureReasons } from './useClosure';

/** The chosen reason. One that the service's own list doesn't hold under the same name is chosen no more. */
export function useChosenReason() {
  const reasons = useClosureReasons();
  const [chosen, setChosen] = useState<ClosureReason>();
  const reason = reasons.find(({ id, name }) => id === chosen?.id && name === chosen?.name);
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
