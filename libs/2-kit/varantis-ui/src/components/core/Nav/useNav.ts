/*
 * Holds the state of a bar and prepares the props of its items. The active id lives in an
 * observable, from which its position is derived, and an effect passes that position to `slideTo`
 * as a request to scroll. Presses come back through `activate`, which each item receives in its
 * wrapped handler. An owner can steer the active item through `activateItem` or through the handle
 * that `useNavInstance` attaches to the ref.
 */
import { useEffect, useId, useLayoutEffect } from 'react';
import { useObservable, useValue } from '@varantis/state';
import { haptic } from '../../../haptics/haptic';
import { useForceReadability } from '../Button/useForceReadability';
import { buildNavMenuItem, navItemId } from './buildNavMenuItem';
import type { NavEntry, NavProps } from './types';
import { useNavInstance } from './useNavInstance';

/**
 * Ids are compared as strings, so 3 becomes "3". The number -1 means that no item is active.
 */
const asId = (id: string | number | undefined) =>
  id === undefined || id === null || id === -1 ? undefined : String(id);

export function useNav(props: NavProps) {
  const {
    items,
    variant = 'tab',
    type = 'default',
    size = 'md',
    initialActive,
    activateItem,
    followSelected = true,
  } = props;
  const generatedId = useId();
  const barId = props.id ?? generatedId;
  // The same function and bar id are used in `buildNavMenuItem`; the ids must agree, or a press
  // would name an item that is not found here.
  const ids = items.map((entry, index) => navItemId(barId, entry, index));

  // `activateItem` goes before `initialActive`, and -1 in either leaves the bar without an active
  // item.
  const firstActive = () => {
    if (activateItem !== undefined) return asId(activateItem);
    if (initialActive !== undefined) return asId(initialActive);
    return variant === 'stacked' ? undefined : ids[0];
  };
  const state = useObservable<{ activeItem: string | undefined; slideTo: number | undefined }>(() => ({
    activeItem: firstActive(),
    slideTo: undefined,
  }));
  const activeId = useValue(state.activeItem);
  // Also -1 when the active id belongs to no current item; the effect below then asks for no
  // scrolling.
  const activePosition = activeId === undefined ? -1 : ids.indexOf(activeId);

  // A layout effect runs before the browser paints, so the former item is not shown as active in
  // between. When `activateItem` becomes undefined, the last active item stays.
  useLayoutEffect(() => {
    if (activateItem !== undefined) state.activeItem.set(asId(activateItem));
  }, [activateItem, state]);
  useEffect(() => {
    if (followSelected && activePosition >= 0) state.slideTo.set(activePosition);
  }, [followSelected, activePosition, state]);

  const { readableColors, readableTokens, hasForceReadability } = useForceReadability(props.forceReadability);
  const itemsObjByIdMap: Record<string, NavEntry> = Object.fromEntries(
    items.map((entry, index) => [ids[index], entry]),
  );
  const itemsObjByIndexMap: Record<string, number> = Object.fromEntries(ids.map((id, index) => [id, index]));

  const activate = (id: string, ownHandler?: () => void) => {
    // Compared before the state is set. With "a" active, a press on "b" reports "b"; a second
    // press on "b" is reported only with `allowReselect`.
    const isNew = state.activeItem.peek() !== id;
    if (isNew || props.allowReselect) {
      haptic('selection');
      // An owner that names the active item may refuse the press.
      if (activateItem === undefined) state.activeItem.set(id);
      props.onActiveItem?.(id);
    }
    // Runs on every press, even where the bar itself reports nothing.
    ownHandler?.();
  };
  const {
    animation,
    mode,
    boldText,
    labelWeight,
    boldSelected,
    equalWidth,
    skeleton,
    itemBorderColor,
    forceRounded,
    pressMode,
  } = props;
  const settings = {
    ...{
      animation,
      mode,
      boldText,
      labelWeight,
      boldSelected,
      equalWidth,
      skeleton,
      itemBorderColor,
      forceRounded,
      pressMode,
    },
    id: barId,
    variant,
    type,
    size,
    textLimitType: props.textLimitType,
    textLimit: props.textLimit,
    readableToken: readableTokens[0],
    readableColor: readableColors[0],
    hasForceReadability,
    itemsObjByIdMap,
    itemsObjByIndexMap,
    activate,
  };
  const navItemsProps = items.map((entry, index) => buildNavMenuItem(settings, entry, index));
  useNavInstance(props.ref, state, { followSelected, itemsObjByIndexMap, navItemsProps });

  return { barId, state, activeId, navItemsProps, variant, type, size };
}
