export type SlotName =
  | 'vui__button_wrapper'
  | 'vui__button_inner'
  | 'vui__button_content'
  | 'vui__button_text_wrapper'
  | 'vui__button_text'
  | 'vui__button_description'
  | 'vui__button_spacer'
  | 'vui__button_icon_left'
  | 'vui__button_icon_right'
  | 'vui__button_notification';

/**
 * One row of the button's table: it applies when every condition holds. A list matches any of its
 * members, and null stands for a dimension that isn't set.
 */
export interface CompoundRow {
  class: Partial<Record<SlotName, string>>;
  [dimension: string]: unknown;
}

export const wrapper = (classes: string, conditions: Record<string, unknown>): CompoundRow => ({
  ...conditions,
  class: { vui__button_wrapper: classes },
});
