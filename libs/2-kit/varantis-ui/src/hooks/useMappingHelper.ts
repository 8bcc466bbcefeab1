/** The package's own entry would bring the whole list into the first visit. */
export { useMappingHelper } from '@shopify/flash-list/dist/recyclerview/hooks/useMappingHelper';
