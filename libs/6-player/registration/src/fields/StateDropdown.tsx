/*
 * Offers the states or the Canadian provinces as the choices of one field, with a region's
 * external code as the value and its description as the label. Both lists are built once, as the
 * module loads, so renders share the same arrays.
 */
import { type FieldId, ID, PROVINCE_IDS, STATE_IDS } from '@varantis/sign-up-journey/flow';
import { Dropdown } from './Dropdown';

const optionsOf = (regions: typeof STATE_IDS) =>
  Object.values(regions).map(({ description, externalCode }) => ({ label: description, value: externalCode }));
const states = optionsOf(STATE_IDS);
const provinces = optionsOf(PROVINCE_IDS);

interface StateDropdownProps {
  isCanadian?: boolean;
  id?: FieldId;
  title?: string;
  testID?: string;
  optional?: boolean;
}

/**
 * A title from the caller wins over both defaults, while `isCanadian` alone decides the
 * placeholder and the options.
 */
export function StateDropdown({ isCanadian = false, id = ID.STATE, title, ...rest }: StateDropdownProps) {
  return (
    <Dropdown
      {...rest}
      id={id}
      title={title ?? (isCanadian ? 'Province' : 'State')}
      placeholder={isCanadian ? 'Select a province' : 'Select a state'}
      options={isCanadian ? provinces : states}
      autoComplete="address-level1"
    />
  );
}
