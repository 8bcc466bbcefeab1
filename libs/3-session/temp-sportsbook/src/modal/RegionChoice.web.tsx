/*
 * The browser's select opens and closes by itself, so the dropdown props aren't read.
 */
import { DropdownSelectWeb } from './DropdownSelectWeb';
import type { RegionChoiceProps } from './regionChoiceProps';

export const RegionChoice = ({ value, onChange }: RegionChoiceProps) => (
  <DropdownSelectWeb value={value} onChange={onChange} />
);
