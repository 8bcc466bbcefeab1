/*
 * Shows the section caption in the component gallery with a sample label.
 */
import type { GalleryEntry } from '@varantis/ui/gallery';
import { SectionHeader } from './SectionHeader';

export const gallery: GalleryEntry = { name: 'SectionHeader', component: SectionHeader, props: { label: 'Security' } };
