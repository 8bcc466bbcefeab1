import type { Ref } from 'react';
import { Pressable as BasePressable, type PressableProps, type View } from 'react-native';
import { hitSlopProps } from './hitSlopProps';
import { pressOnEnter, pressOnSpace } from './pressOnKey';

/** The keys that react-native-web leaves to the browser, which handles them for its own elements only. */
function missingKey(role: string | undefined, hasHref: boolean) {
  if (role === 'link') return hasHref ? undefined : pressOnEnter;
  return role === 'radio' || role === 'checkbox' || role === 'switch' || role === 'tab' ? pressOnSpace : undefined;
}

/** Browsers drop `aria-selected` from most roles; each of those has another word for it. */
function selectedProps(role: string | undefined, selected: boolean) {
  if (role === 'tab' || role === 'option') return { 'aria-selected': selected };
  if (role === 'button') return { 'aria-pressed': selected };
  return selected ? { 'aria-current': role === 'link' ? 'page' : true } : undefined;
}

/** The base of every control. It has no hooks and adds no element: a page of odds holds hundreds. */
export function Pressable(props: PressableProps & { ref?: Ref<View> }) {
  'use no memo';
  const { hitSlop, style, 'aria-selected': selected = props.accessibilityState?.selected, ...rest } = props;
  const role = props.role ?? props.accessibilityRole;
  const slop = hitSlopProps(hitSlop);
  const keys = { onKeyDown: missingKey(role, 'href' in props) };
  return (
    <BasePressable
      {...keys}
      {...(selected === undefined ? undefined : selectedProps(role, selected))}
      {...slop}
      {...rest}
      style={slop ? (state) => [slop.style, typeof style === 'function' ? style(state) : style] : style}
    />
  );
}
