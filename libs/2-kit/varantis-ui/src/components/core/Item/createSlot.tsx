import { createElement, type ComponentType, type ReactElement } from 'react';

interface SlotDescriptor {
  as?: unknown;
  [prop: string]: unknown;
}

// Some of these components hold list items themselves: they are loaded when a slot first needs them.
/* eslint-disable @typescript-eslint/no-require-imports */
const components: Record<string, () => ComponentType<Record<string, unknown>>> = {
  avatar: () => require('../Avatar/Avatar').Avatar,
  badge: () => require('../Badge/Badge').Badge,
  icon: () => require('../Icon/Icon').Icon,
  details: () => require('../Details/Details').Details,
  button: () => require('../Button/Button').Button,
};
/* eslint-enable @typescript-eslint/no-require-imports */

/** The kit component that a short description names, or nothing. */
export function createSlot(descriptor: SlotDescriptor): ReactElement | null {
  try {
    const { as, ...props } = descriptor;
    if (typeof as !== 'string' || !Object.hasOwn(components, as)) return null;
    const load = components[as];
    return load ? createElement(load(), props) : null;
  } catch (error) {
    console.error('Error creating slot:', error);
    return null;
  }
}

export function SlotComponent(descriptor: SlotDescriptor) {
  return createSlot(descriptor);
}
