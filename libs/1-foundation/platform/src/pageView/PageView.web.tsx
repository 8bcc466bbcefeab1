import { type SyntheticEvent, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { View } from 'react-native';
import { openUrl } from '../openUrl/openUrl';
import { framedText } from './framedText';
import { isWebPage, isWithin, mayBeHeard, originOf } from './pageRules';
import type { PageViewProps } from './types';

/** All that a web page may do in a frame, except to lead the whole app elsewhere, for instance to a false login. */
const WEB_PAGE_RIGHTS = [
  'allow-scripts',
  'allow-same-origin',
  'allow-forms',
  'allow-popups',
  'allow-popups-to-escape-sandbox',
  'allow-modals',
  'allow-downloads',
  'allow-pointer-lock',
  'allow-presentation',
  'allow-orientation-lock',
  'allow-storage-access-by-user-activation',
].join(' ');

/** A text that leaves more often does so by itself, and is not shown again. */
const MOST_RETURNS = 3;

const newKey = () => crypto.getRandomValues(new Uint32Array(4)).join('-');

/**
 * A page by its address or as text, in a frame. A text from outside runs without the app's origin:
 * in a plain frame its scripts could read the player's session.
 */
export function PageView(props: PageViewProps) {
  const { url, html, allowedOrigins } = props;
  const frame = useRef<HTMLIFrameElement>(null);
  const [key] = useState(newKey);
  const [loads, setLoads] = useState(0);
  const [textsThatLeft, setTextsThatLeft] = useState<(string | undefined)[]>([]);
  const latest = useRef(props);
  useEffect(() => {
    latest.current = props;
  });

  useEffect(() => {
    function hear(event: MessageEvent) {
      const { onMessage, onNavigate, ...now } = latest.current;
      // The window hears every frame, extension and vendor script: only our own frame counts.
      const own = frame.current?.contentWindow;
      if (!own) return;
      // By then the text's window is gone, so that the message has no source.
      if (event.data?.textThatLeft && event.data.textThatLeft === frame.current?.dataset.text) {
        setTextsThatLeft((texts) => [...texts, now.html]);
        return;
      }
      if (event.source !== own && !(now.allowedOrigins === 'any' && isWithin(own, event.source as Window))) return;
      if (event.data?.pageViewKey === key) {
        const link = String(event.data.link);
        if (!onNavigate || onNavigate(link)) void openUrl(link, { browser: 'system' });
        return;
      }
      if (mayBeHeard(event.origin, now.url, now.allowedOrigins)) {
        onMessage?.({ data: event.data, origin: event.origin });
      }
    }
    window.addEventListener('message', hear);
    return () => window.removeEventListener('message', hear);
  }, [key]);

  useImperativeHandle(
    props.ref,
    () => ({
      // A frame without an origin can only be addressed as "anyone"; nobody else can be inside it.
      post: (data) => {
        const isBound = html === undefined && allowedOrigins !== 'any';
        frame.current?.contentWindow?.postMessage(data, isBound ? originOf(url) : '*');
      },
      run: (script) => {
        if (html !== undefined) frame.current?.contentWindow?.postMessage({ pageViewKey: key, script }, '*');
      },
      reload: () => setLoads((count) => count + 1),
    }),
    [url, html, key, allowedOrigins],
  );

  function handleLoad({ currentTarget: { contentWindow, dataset } }: SyntheticEvent<HTMLIFrameElement>) {
    if (html === undefined || dataset.text) {
      props.onLoad?.();
      return;
    }
    const nonce = newKey();
    dataset.text = nonce;
    const { isOwnPage, scriptBeforeLoad } = props;
    const text = framedText(html, { key, nonce: isOwnPage ? undefined : nonce, scriptBeforeLoad });
    contentWindow?.postMessage({ text }, '*');
  }

  const timesLeft = textsThatLeft.filter((text) => text === html).length;
  const shown = html === undefined ? isWebPage(url ?? '') : timesLeft <= MOST_RETURNS;
  return (
    <View style={props.style} testID={props.testID}>
      {shown && (
        <iframe
          key={`${loads} ${timesLeft} ${html}`}
          ref={frame}
          title={props.title}
          allow={props.allow}
          {...(html === undefined
            ? { src: url, sandbox: props.sandbox ?? WEB_PAGE_RIGHTS }
            : { src: '/text-frame.html', sandbox: props.isOwnPage ? 'allow-scripts allow-forms' : 'allow-scripts' })}
          scrolling={props.scrollEnabled === false ? 'no' : undefined}
          onLoad={handleLoad}
          onError={() => props.onError?.('The page could not be loaded')}
          style={{ border: 0, width: '100%', height: '100%', flexGrow: 1 }}
        />
      )}
    </View>
  );
}
