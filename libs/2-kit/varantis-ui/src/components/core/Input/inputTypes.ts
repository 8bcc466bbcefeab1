/** The types of a web input, then the kit's own two. */
export const inputTypes = [
  'button',
  'checkbox',
  'color',
  'date',
  'datetime-local',
  'email',
  'file',
  'hidden',
  'image',
  'month',
  'number',
  'password',
  'radio',
  'range',
  'reset',
  'search',
  'submit',
  'tel',
  'text',
  'time',
  'url',
  'week',
  'currency-input',
  'search-input',
] as const;

export type InputType = (typeof inputTypes)[number];
