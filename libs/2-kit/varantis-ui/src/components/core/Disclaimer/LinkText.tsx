import { cx } from '../../../styling/cx';
import { Body } from '../Typography/Typography';
import { linkProps } from '../Link/linkProps';
import type { LinkOpener } from '../Link/openLink';

interface LinkTextProps {
  text: string;
  url: string;
  onPress?: LinkOpener;
}

/** Browsers break a line at any hyphen: a number in two halves is misread. */
const WHOLE = 'whitespace-nowrap';
const keepWhole = (url: string) => (/^https?:/.test(url) ? undefined : WHOLE);
const PHONE_NUMBER = /(\(?\d(?:-\d+){3}\)?)/;

/**
 * A link inside a paragraph, underlined because its colour alone is too close to the text around it.
 * Without an address it is plain text: a link that leads nowhere helps nobody.
 */
export const LinkText = ({ text, url, onPress }: LinkTextProps) =>
  url ? (
    <Body size="xs" color="fg-text-link" className={cx('underline', keepWhole(url))} {...linkProps(url, onPress)}>
      {text}
    </Body>
  ) : (
    <InlineText text={text} />
  );

export const InlineText = ({ text }: { text: string }) => (
  <Body size="xs" color="fg-moderate">
    {text.split(PHONE_NUMBER).map((part, index) =>
      // Every second part is what the pattern has caught.
      index % 2 === 1 ? (
        <Body key={index} size="xs" color="fg-moderate" className={WHOLE}>
          {part}
        </Body>
      ) : (
        part
      ),
    )}
  </Body>
);
