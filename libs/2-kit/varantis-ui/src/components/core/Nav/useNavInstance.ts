/*
 * Fills the bar's ref with a handle for owners that steer it by calls. The handle writes to the
 * same observables as the bar: one for the active item, one for the position to scroll to.
 */
import { useImperativeHandle, type Ref } from 'react';
import type { Observable } from '@varantis/state';
import type { NavHandle, NavItemProps } from './types';

interface NavState {
  activeItem: Observable<string | undefined>;
  /** The position that the bar scrolls to. */
  slideTo: Observable<number | undefined>;
}

interface NavInstanceOptions {
  followSelected?: boolean;
  itemsObjByIndexMap: Record<string, number>;
  navItemsProps: Pick<NavItemProps, 'id'>[];
}

export function useNavInstance(ref: Ref<NavHandle> | undefined, state: NavState, options: NavInstanceOptions) {
  const { activeItem, slideTo } = state;
  const { followSelected, itemsObjByIndexMap, navItemsProps } = options;
  useImperativeHandle(ref, () => {
    const scrollToItem = (id: string | number) => {
      // An unknown id is ignored. Position 0 is valid, hence the comparison with undefined.
      const position = itemsObjByIndexMap[String(id)];
      if (position !== undefined) slideTo.set(position);
    };
    return {
      setActive: (id) => {
        // Only the state changes; `onActiveItem` is not called, and the id is not checked against
        // the items.
        activeItem.set(String(id));
        if (followSelected) scrollToItem(id);
      },
      getActive: () => activeItem.peek(),
      scrollToItem,
      getItems: () => navItemsProps.map((item) => item.id),
    };
  }, [activeItem, slideTo, followSelected, itemsObjByIndexMap, navItemsProps]);
}
