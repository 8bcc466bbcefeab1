import { observable, opaqueObject, useValue } from '@varantis/state';
import { HOME_HEADER } from './defaults';
import type { PageHeaderConfig } from './types';

/** The configuration written last, by the focused screen or by hand. */
export const pageHeaderConfig$ = observable<PageHeaderConfig>(HOME_HEADER);

/**
 * The store compares records field by field and passes over functions: without the mark of a value
 * that is taken whole, a new press action alone would never reach the header.
 */
export const publishPageHeader = (config: PageHeaderConfig): void => pageHeaderConfig$.set(opaqueObject({ ...config }));

export const usePageHeaderConfigValue = (): PageHeaderConfig => useValue(pageHeaderConfig$);
