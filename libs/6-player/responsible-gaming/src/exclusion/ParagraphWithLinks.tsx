import { openExternalUrl } from '@varantis/account-flow/links';
import { Link } from '@varantis/ui/Link';
import { Body } from '@varantis/ui/Typography';

/** A full stop or comma behind an address ends the sentence; the dots within belong to it. */
const ADDRESS = /(https?:\/\/[^\s,.]+(?:\.[^\s,.]+)*)/;

/** A paragraph whose web addresses can be pressed. */
export const ParagraphWithLinks = ({ text, isBold }: { text: string; isBold?: boolean }) => {
  const size = isBold ? 'sm-bold' : 'sm';
  return (
    <Body size={size} className="mt-sm">
      {text.split(ADDRESS).map((part, index) =>
        index % 2 === 1 ? (
          <Link
            inline
            key={index}
            size={size}
            color="fg-primary"
            className="underline"
            onPress={() => openExternalUrl(part)}
          >
            {part}
          </Link>
        ) : (
          part
        ),
      )}
    </Body>
  );
};
