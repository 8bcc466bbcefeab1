/*
 * Titles a group of rows, as a level-two heading for screen readers.
 */
import { Body } from '@varantis/ui/Body';

export const SectionHeading = ({ label }: { label: string }) => (
  <Body size="lg-bold" color="fg-default" className="mt-lg mb-2xs" role="heading" aria-level={2}>
    {label}
  </Body>
);
