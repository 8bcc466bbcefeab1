/*
 * Builds the object that a drawer's ref exposes to its owner. Moves go through the controller, by
 * stop name or by index, while the getters read the controller's state and stops and the index
 * kept in the store. The handle is made anew when the store or the controller changes, since its
 * getters close over both.
 */
import { useImperativeHandle, type Ref } from 'react';
import type { Observable } from '@varantis/state';
import type { DrawerHandleMethods, DrawerSnapPoint } from './types';

interface DrawerController {
  snapPoints: DrawerSnapPoint[];
  /** A move by the owner, who needs no word of it but the stop's name. */
  setSnapIndex: (index: number) => void;
  handleClose: () => void;
  state: string;
  isSheet: boolean;
}

export function useDrawerInstance(
  ref: Ref<DrawerHandleMethods> | undefined,
  store: Observable<{ snapIndex: number }>,
  controller: DrawerController,
) {
  useImperativeHandle(ref, () => {
    const goTo = (name: string) => {
      const index = controller.snapPoints.findIndex((point) => point.name === name);
      // findIndex gives -1 for a name that no stop bears; the call then moves nothing.
      if (index >= 0) controller.setSnapIndex(index);
    };
    return {
      open: () => goTo('open'),
      close: controller.handleClose,
      snapTo: goTo,
      snapToIndex: controller.setSnapIndex,
      getState: () => controller.state,
      getSnapIndex: () => store.snapIndex.peek(),
      // A fresh array, so a caller that sorts or empties it leaves the controller's list intact;
      // the points themselves are shared.
      getSnapPoints: () => [...controller.snapPoints],
      isClosed: () => controller.state === 'closed',
      isSheet: () => controller.isSheet,
    };
  }, [store, controller]);
}
