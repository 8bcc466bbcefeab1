import { Body } from '@varantis/ui/Typography';

/** The caption above a group of rows. */
export const SectionHeader = ({ label }: { label: string }) => (
  <Body size="xs" color="fg-moderate" className="mt-md mb-2xs uppercase" role="heading" aria-level={2}>
    {label}
  </Body>
);
