/**
 * Turns a trail of pages into a schema.org BreadcrumbList. Positions count from 1, and a crumb
 * without a url gets no "item" key.
 */
interface Breadcrumb {
  name: string;
  url?: string;
}

export const buildBreadcrumbListSchema = (items: readonly Breadcrumb[]) => ({
  '@type': 'BreadcrumbList',
  itemListElement: items.map(({ name, url }, index) => ({
    '@type': 'ListItem',
    position: index + 1,
    name,
    ...(url && { item: url }),
  })),
});
