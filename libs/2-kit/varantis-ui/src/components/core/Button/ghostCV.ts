/*
 * Builds the rows for the ghost type, each tying wrapper and label classes to a set of conditions.
 * The first three name no surface, so they also hold on a light one, where the onLight rows come
 * after them.
 */
import type { CompoundRow } from './rows';

/**
 * The conditions are spread before the class object, so none of them can replace the classes.
 */
const ghost = (body: string, label: string, conditions: Record<string, unknown> = {}): CompoundRow => ({
  type: 'ghost',
  ...conditions,
  class: { vui__button_wrapper: body, vui__button_text: label },
});

/**
 * Shared by both disabled rows, which also stop taking pointer events.
 */
const CLEAR = 'bg-neutrals-transparent border-neutrals-transparent pointer-events-none';
const onLight = { forceReadability: 'onLight' };

/** Translucent over pictures and coloured headers: white content, unless told the surface is light. */
export const ghostCV: CompoundRow[] = [
  ghost('bg-neutrals-opacity-20 border-neutrals-transparent active:bg-neutrals-opacity-30', 'text-fg-global-white'),
  ghost(CLEAR, 'text-fg-subtle', { disabled: true }),
  ghost('bg-neutrals-opacity-40 border-neutrals-transparent', 'text-fg-global-white', { selected: true }),
  ghost(
    'bg-neutrals-opacity-dark-10 border-neutrals-transparent active:bg-neutrals-opacity-dark-30',
    'text-fg-global-black',
    onLight,
  ),
  ghost(CLEAR, 'text-fg-subtle', { ...onLight, disabled: true }),
  ghost('bg-neutrals-opacity-dark-40 border-neutrals-transparent', 'text-fg-global-black', {
    ...onLight,
    selected: true,
  }),
];
