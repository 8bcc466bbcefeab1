/*
 * Turns what an owner puts into an icon slot into an element to draw. Ready views pass through,
 * and the kind decides whether a name or record goes to Avatar, to Button or to renderIcon. The
 * last draws an Icon and puts a button around it when the slot or the record brings a press
 * handler.
 */
import { isValidElement } from 'react';
import type { ReactElement } from 'react';
import { Avatar } from '../Avatar/Avatar';
import { Button } from '../Button/Button';
import { Icon } from '../Icon/Icon';
import { IconButton } from './IconButton';

type Fields = Record<string, unknown>;

export type IconValue = ReactElement | string | Fields | null | undefined;
type IconKind = 'Icon' | 'Avatar' | 'Button';

/**
 * The key alone counts: `{ onClick: undefined }` still makes a button.
 */
const isInteractive = (fields: Fields) => 'onClick' in fields || 'onPress' in fields;

const renderIcon = (value: string | Fields, slot: Fields): ReactElement => {
  const record = typeof value === 'string' ? {} : value;
  // The slot's fields win over a plain string, but a record's fields win over the slot's. A record
  // without a name drops both.
  const props: Fields =
    typeof value === 'string' ? { name: value, ...slot } : value.name ? { ...slot, ...value } : { name: '' };
  // The handlers belong to the button around the icon, so the drawing must not get them too.
  const { onClick: _onClick, onPress: _onPress, ...drawn } = props;
  const name = String(props.name ?? '');
  const icon = (
    <Icon
      {...drawn}
      name={name}
      role="img"
      accessibilityLabel={(slot.accessibilityLabel as string) ?? name}
      tabIndex={slot.tabIndex as 0 | -1 | undefined}
    />
  );
  if (!isInteractive(slot) && !isInteractive(record)) return icon;
  return (
    <IconButton
      {...slot}
      {...record}
      tabIndex={(slot.tabIndex ?? record.tabIndex) as 0 | -1 | undefined}
      accessibilityLabel={`Button ${name}`}
    >
      {icon}
    </IconButton>
  );
};

/** Draws what stands in an icon slot: a view as it is, a name or a record through the kit. */
export const resolveIconComponents = (value: IconValue, kind: IconKind, slot: Fields = {}): ReactElement | null => {
  if (!value) return null;
  // This has to come before the record check, since an element is an object as well.
  if (isValidElement(value)) return value;
  const drawable = typeof value === 'string' || (typeof value === 'object' && !Array.isArray(value));
  if (!drawable) return null;
  if (kind === 'Avatar') return <Avatar icon={value as never} />;
  if (kind === 'Button') return <Button leftIcon={value as never} />;
  return renderIcon(value as string | Fields, slot);
};
