/*
 * Shows the house-rules notice to a suspended player whose jurisdiction has one. The parser cuts
 * the entry into strings and links, and one Body holds them all, so they read as a single
 * sentence.
 */
import { Body } from '@varantis/ui/Body';
import { AddressLink } from './AddressLink';
import { getMaSuspensionHouseRules } from './maSuspensionHouseRules';
import { parseRgTextSegments } from './parseRgTextSegments';

interface MaHouseRulesParagraphProps {
  jurisdictionCode?: string | null;
  className?: string;
}

export function MaHouseRulesParagraph({
  jurisdictionCode,
  className = 'text-center mb-lg',
}: MaHouseRulesParagraphProps) {
  // The lookup ignores case; a missing or other code gives null and renders nothing.
  const entry = getMaSuspensionHouseRules(jurisdictionCode);
  if (!entry) return null;
  return (
    <Body size="md" className={className}>
      {parseRgTextSegments(entry).map((segment, at) =>
        segment.type === 'text' ? (
          segment.content
        ) : (
          <AddressLink key={at} address={segment.link.link} className="underline">
            {segment.link.linkText}
          </AddressLink>
        ),
      )}
    </Body>
  );
}
