import type { ComponentProps, ReactNode } from 'react';
import { type PressableProps, View } from 'react-native';
import { cx } from '../../../styling/cx';
import { Icon } from '../Icon/Icon';
import { Loading } from '../Loading/Loading';
import { Pressable } from '../Pressable/Pressable';
import { Body } from '../Typography/Typography';
import type { TypographyProps } from '../Typography/useTypography';

type ListRowIcon = Pick<ComponentProps<typeof Icon>, 'name' | 'size' | 'color'>;

export interface ListRowProps extends Omit<PressableProps, 'children'> {
  label: string;
  /** Drawn in place of the label, which is still spoken. */
  children?: ReactNode;
  /** Another type or colour than bold body text. */
  labelProps?: Pick<TypographyProps, 'size' | 'color' | 'className' | 'style' | 'numberOfLines'>;
  /** Before the label, and between the label and the icon. */
  leading?: ReactNode;
  trailing?: ReactNode;
  /** At the row's end. */
  icon?: ListRowIcon;
  /** For a row that is one of several choices: it is spoken, and shown by the tick. */
  selected?: boolean;
  /** Another size or colour of the tick; `false` where the row shows its selection in another way. */
  tick?: Omit<ListRowIcon, 'name'> | false;
  /** A spinner takes the icon's place, and presses are ignored. */
  busy?: boolean;
  showDivider?: boolean;
}

// The focus ring lies inside the row: a scrolling list would cut off one around it. The label makes way for it.
const ROW =
  'vui-focus-inset min-h-[52px] w-full flex-row items-center gap-sm py-xs active:opacity-80 focus-visible:px-xs';

/** A pressable row of a list: a menu entry, or a choice that takes effect at once. */
export function ListRow(props: ListRowProps) {
  const { label, children, labelProps, leading, trailing, icon, selected, tick, busy, ...others } = props;
  const { showDivider = true, disabled, className, ...rest } = others;
  const isTicked = tick !== false && (selected || rest['aria-checked'] === true);
  const end = isTicked ? { name: 'icon_ui_checkmark', size: 20, color: 'fg-primary', ...tick } : icon;
  return (
    <Pressable
      role="button"
      aria-selected={selected}
      aria-busy={busy}
      disabled={disabled || busy}
      className={cx(ROW, showDivider && 'border-b border-fg-minimal', disabled && 'opacity-50', className)}
      {...rest}
      accessibilityLabel={rest.accessibilityLabel ?? label}
    >
      {leading}
      {children ? (
        <View className="flex-1">{children}</View>
      ) : (
        <Body size="md-bold" {...labelProps} className={cx('flex-1 text-left', labelProps?.className)}>
          {label}
        </Body>
      )}
      {trailing ? <View>{trailing}</View> : null}
      {busy ? (
        <View aria-hidden>
          <Loading size="sm" />
        </View>
      ) : (
        end && <Icon {...end} decorative />
      )}
    </Pressable>
  );
}
