const VARIANT = /(_color)?(_on(Dark|Light))?(_\d+)?$/;

/**
 * The key under which the built-in drawings file a name. "icon_ui_chevron-down" and
 * "ui_chevron_down" are one drawing; a brand mark's colour forms are one mark.
 */
export const iconKey = (name: string): string => {
  const key = name.replace(/^icon_/, '').replaceAll('-', '_');
  return key.startsWith('brand_') ? key.replace(VARIANT, '') : key;
};
