import { Link } from '@varantis/ui/Link';
import { Display } from '@varantis/ui/Typography';
import type { TextStyle } from 'react-native';
import type { OutageConfig } from './outageConfig';
import type { OutageStyle } from './splashOutageConfig';

const PLACEHOLDER = '{{ support_link }}';

/** A long address may only break where its parts end, not in the middle of a word. */
const breakable = (address: string): string => address.replace(/[./]/g, '$&\u200B');

/** The outage message as one paragraph, with the support link in the place that the message keeps for it. */
export function renderMessage(
  { message = '', supportLink }: Pick<OutageConfig, 'message' | 'supportLink'>,
  style: OutageStyle,
  onSupport: () => void,
) {
  const at = supportLink ? message.indexOf(PLACEHOLDER) : -1;
  const label = supportLink?.replace(/^https?:\/\//i, '') ?? '';
  const textTransform: TextStyle['textTransform'] = style.messageUppercase ? 'uppercase' : 'none';
  const paragraph: TextStyle = {
    fontSize: style.messageFontSize,
    lineHeight: style.messageLineHeight,
    textTransform,
    textAlign: 'center',
    marginBottom: 24,
    // Or a long address would run past the edges instead of into the next line.
    width: '100%',
  };
  return (
    // The face is a semi-bold one: a weight on top would make browsers thicken it again.
    <Display size="xl-bold" color={style.messageColor} style={paragraph}>
      {at < 0 ? (
        message
      ) : (
        <>
          {message.slice(0, at)}
          <Link
            inline
            variant="display"
            size="xl-bold"
            color={style.linkColor}
            accessibilityLabel={label}
            onPress={onSupport}
            style={{
              fontSize: style.messageFontSize,
              lineHeight: style.messageLineHeight,
              textTransform,
              textDecorationLine: 'underline',
            }}
          >
            {breakable(label)}
          </Link>
          {message.slice(at + PLACEHOLDER.length)}
        </>
      )}
    </Display>
  );
}
