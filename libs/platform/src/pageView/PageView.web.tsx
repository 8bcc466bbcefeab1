import { useEffect, useImperativeHandle, useRef, useState } from 'react';
import { View } from 'react-native';
import { openUrl } from '../openUrl/openUrl';
import { framedText } from './framedText';
import { isWebPage, mayBeHeard, originOf } from './pageRules';
import type { PageViewProps } from './types';

const newKey = () => crypto.getRandomValues(new Uint32Array(4)).join('-');

/**
 * A page by its address or as text, in a frame. A text from outside runs without the app's origin:
 * in a plain frame its scripts could read the player's session.
 */
export function PageView(props: PageViewProps) {
  const { url, html } = props;
  const frame = useRef<HTMLIFrameElement>(null);
  const [key] = useState(newKey);
  const [loads, setLoads] = useState(0);
  const latest = useRef(props);
  useEffect(() => {
    latest.current = props;
  });

  useEffect(() => {
    function hear(event: MessageEvent) {
      const { onMessage, onNavigate, ...now } = latest.current;
      // The window hears every frame, extension and vendor script: only our own frame counts.
      if (!frame.current || event.source !== frame.current.contentWindow) return;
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
      post: (data) => frame.current?.contentWindow?.postMessage(data, html === undefined ? originOf(url) : '*'),
      run: (script) => {
        if (html !== undefined) frame.current?.contentWindow?.postMessage({ pageViewKey: key, script }, '*');
      },
      reload: () => setLoads((count) => count + 1),
    }),
    [url, html, key],
  );

  const shown = html !== undefined || isWebPage(url ?? '');
  return (
    <View style={props.style} testID={props.testID}>
      {shown && (
        <iframe
          key={loads}
          ref={frame}
          title={props.title}
          allow={props.allow}
          {...(html === undefined
            ? { src: url, sandbox: props.sandbox }
            : { srcDoc: framedText(html, key, props.scriptBeforeLoad), sandbox: 'allow-scripts allow-forms' })}
          scrolling={props.scrollEnabled === false ? 'no' : undefined}
          onLoad={props.onLoad}
          onError={() => props.onError?.('The page could not be loaded')}
          style={{ border: 0, width: '100%', height: '100%', flexGrow: 1 }}
        />
      )}
    </View>
  );
}
