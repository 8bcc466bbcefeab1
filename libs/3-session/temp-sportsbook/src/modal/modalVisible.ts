/*
 * One module-wide flag lets a button open a dialog that is rendered elsewhere.
 */
import { observable, useValue } from '@varantis/state';

const visible$ = observable(false);

export const useTempSBKModalVisible = (): boolean => useValue(visible$);
export const setTempSbkModalVisible = (visible: boolean): void => visible$.set(visible);
