/*
 * Defines the classes of the switch's wrapper, track and knob, and the icon that goes with each
 * type. Size and shape act on their own, while the colours depend on type and `selected` together
 * and so sit in the compound rules. The type names are taken from the variants here, and the props
 * and the icon table build on them.
 */
import { tv } from '../../../styling/tv';

/**
 * Shared by disabled, restricted and pending, whether on or off: the colours alone do not tell the
 * two apart, the knob's place does for the first two.
 */
const blocked = { track: 'bg-bg-layer-two border-fg-subtle', knob: 'border-fg-subtle' };
/**
 * The four types that can be pressed look alike while off; their own colours appear only once they
 * are on.
 */
const off = { track: 'bg-bg-layer-three border-fg-subtle', knob: 'border-fg-moderate' };

/**
 * The empty `type` and `selected` variants add no classes themselves. They must stay, since the
 * compound rules match on them and the type names come from their keys. `_isWeb` has no default,
 * so the caller has to pass it for the browser rules to apply.
 */
export const ToggleStyles = tv({
  slots: {
    wrapper: 'self-start select-none relative group',
    track: 'relative border border-solid cursor-pointer items-center',
    knob: 'bg-bg-default flex items-center justify-center border border-solid',
  },
  variants: {
    size: {
      sm: { track: 'w-11 h-[26px]', knob: 'w-[22px] h-[22px]' },
      lg: { track: 'w-14 h-8', knob: 'w-7 h-7' },
    },
    shape: {
      round: { track: 'rounded-full', knob: 'rounded-full' },
      square: { track: 'rounded', knob: 'rounded-sm' },
    },
    type: { primary: {}, accent: {}, disabled: {}, error: {}, alert: {}, pending: {}, restricted: {} },
    selected: { true: {}, false: {} },
    showAnimation: { true: { track: 'transition-all duration-200' } },
    _isWeb: { true: {}, false: {} },
  },
  compoundVariants: [
    { type: ['primary', 'accent', 'error', 'alert'], selected: false, class: off },
    {
      type: 'primary',
      selected: true,
      class: { track: 'bg-bg-primary-strong border-bg-primary-strong', knob: 'border-bg-default' },
    },
    {
      type: 'accent',
      selected: true,
      class: { track: 'bg-highlight-accent border-highlight-accent', knob: 'border-bg-default' },
    },
    {
      type: 'error',
      selected: true,
      class: { track: 'bg-status-negative border-status-negative', knob: 'border-bg-default' },
    },
    {
      type: 'alert',
      selected: true,
      class: { track: 'bg-status-alert border-status-alert', knob: 'border-bg-default' },
    },
    { type: ['disabled', 'restricted', 'pending'], class: blocked },
    { type: 'disabled', class: { track: 'cursor-default' } },
    { type: 'restricted', class: { track: 'cursor-not-allowed' } },
    { type: 'pending', class: { track: 'cursor-wait' } },
    {
      type: ['primary', 'accent', 'error', 'alert'],
      _isWeb: true,
      class: {
        wrapper: 'outline-none',
        track: 'hover:ring-2 hover:ring-fg-focus group-focus-visible:ring-2 group-focus-visible:ring-fg-focus',
      },
    },
    // A phone's views know no inline box.
    { _isWeb: true, class: { wrapper: 'inline-flex', track: 'inline-flex' } },
  ],
  defaultVariants: { size: 'lg', shape: 'round', type: 'primary', selected: false, showAnimation: true },
});

/**
 * Includes `disabled`, which the component's own `type` prop leaves out because it has a flag for
 * that.
 */
export type ToggleStyleType = keyof typeof ToggleStyles.variants.type;

/**
 * The record type demands an entry for each type, so a new one without an icon does not compile.
 */
export const iconMap: Record<ToggleStyleType, string> = {
  primary: 'icon_ui_checkmark',
  accent: 'icon_ui_checkmark',
  disabled: 'icon_ui_locked',
  error: 'icon_ui_error',
  alert: 'icon_ui_warning',
  pending: '',
  restricted: 'icon_ui_locked',
};
