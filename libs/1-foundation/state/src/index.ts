import { ObservableHint } from '@legendapp/state';

// The store package is still called a beta: nothing but this library imports it, so that a change of
// version or of package is a change of one file.
export { batch, event, observable, observe, syncState, when } from '@legendapp/state';
export type { Observable } from '@legendapp/state';
export { useObservable, useObserveEffect } from '@legendapp/state/react';
export { isObservable } from '@legendapp/state';
export { useValue } from './useValue';
export { whileObserved } from './whileObserved';

/** The package's own export of this name warns at every call in development. */
export const opaqueObject = ObservableHint.opaque;
