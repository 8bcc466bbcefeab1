import type { PageHeaderConfig } from '../pageHeader/types';
import type { HeaderLayer } from './types';

/** What the page publishes lies over the layer that it names, so that a page may publish just that. */
export function resolvePageHeader(page: PageHeaderConfig, layers: readonly HeaderLayer[] = []): PageHeaderConfig {
  const layer = page.layerId === undefined ? undefined : layers.find(({ id }) => id === page.layerId);
  if (!layer) return page;
  const given = Object.fromEntries(Object.entries(page).filter(([, value]) => value !== undefined));
  return { ...layer.config, ...given };
}
