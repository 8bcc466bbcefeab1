/*
 * Puts the problem gambling helpline of the player's jurisdiction behind a notice's body, with the
 * number as a link.
 */
import { Body } from '@varantis/ui/Body';
import { getGamblersHotline } from '../rgText/getRgEntry';
import { AddressLink } from '../rgText/AddressLink';

interface HotlineBodyProps {
  body?: string;
  jurisdictionCode?: string | null;
}

export function HotlineBody({ body, jurisdictionCode }: HotlineBodyProps) {
  // The link is what gets opened; linkText is what is shown and read aloud.
  const { link, linkText } = getGamblersHotline(jurisdictionCode);
  // Without a body the helpline sentence stands alone, with no leading space.
  return (
    <Body size="md" className="text-center">
      {body ? `${body} ` : ''}
      {'If you or someone you know has a gambling problem and wants help, call '}
      <AddressLink address={link} accessibilityLabel={`Call ${linkText}`} className="underline">
        {linkText}
      </AddressLink>
      .
    </Body>
  );
}
