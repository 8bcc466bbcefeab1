import { createElement, type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { AppState, View } from 'react-native';
import type { WebView, WebViewMessageEvent, WebViewProps } from 'react-native-webview';
import { generateUUID } from '../generateUUID';
import { steadyNow } from '../steadyNow';
import { openUrl } from '../openUrl/openUrl';
import { deliveryScript, guardedText, isWebPage, mayBeHeard, originOf } from './pageRules';
import type { PageViewProps } from './types';

// Loaded with the first page shown: the package asks for its native half at once, which neither unit
// tests nor a start without any page should pay for.
const PhonePage = (props: WebViewProps & { ref: Ref<WebView> }) =>
  createElement((require('react-native-webview') as typeof import('react-native-webview')).WebView, props);

/** A page that ends more often than this in a minute does so by itself, and is not loaded again. */
const MOST_ENDS = 3;
const ENDS_COUNT_FOR_MS = 60_000;

/**
 * Android ends a page's process when memory is short, mostly while the app is out of sight, and its view stays blank
 * for good. Gives the key of the view to show: a new one once the player is back.
 */
function useLivingView(onGivenUp: (reason: string) => void) {
  const [{ key, hasEnded }, setLife] = useState({ key: 0, hasEnded: false });
  const ends = useRef<number[]>([]);
  useEffect(() => {
    if (!hasEnded) return undefined;
    const beginAnew = () => {
      if (AppState.currentState !== 'background') setLife((life) => ({ key: life.key + 1, hasEnded: false }));
    };
    const subscription = AppState.addEventListener('change', beginAnew);
    beginAnew();
    return () => subscription.remove();
  }, [hasEnded]);

  function handleEnd() {
    const now = steadyNow();
    ends.current = [...ends.current.filter((at) => now - at < ENDS_COUNT_FOR_MS), now];
    if (ends.current.length > MOST_ENDS) onGivenUp('The page keeps ending');
    else setLife((life) => ({ ...life, hasEnded: true }));
  }
  return { key, handleEnd };
}

/** Android says also of a page that failed that it has loaded: before the failure, or after it where a server refused. */
function useLoadEnd({ onLoad, onError }: Pick<PageViewProps, 'onLoad' | 'onError'>) {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const isRefused = useRef(false);
  useEffect(() => () => clearTimeout(timer.current), []);
  return {
    handleLoad() {
      clearTimeout(timer.current);
      if (isRefused.current) isRefused.current = false;
      else timer.current = setTimeout(() => onLoad?.(), 50);
    },
    handleError(reason: string, isRefusal = false) {
      clearTimeout(timer.current);
      isRefused.current = isRefusal;
      onError?.(reason);
    },
  };
}

/** Android may run an early script in the page before, so it gets a second chance when the page has loaded. */
const once = (script?: string) =>
  script && `if (!window.__appScriptRan) { window.__appScriptRan = true; ${script}\n}\ntrue;`;

/** A page by its address or as text. Outside a browser the web view keeps it apart from the app. */
export function PageView(props: PageViewProps) {
  const { url, html, baseUrl, allowedOrigins, onMessage, onNavigate } = props;
  const view = useRef<WebView>(null);
  const [nonce] = useState(generateUUID);
  const { handleLoad, handleError } = useLoadEnd(props);
  const { key, handleEnd } = useLivingView(handleError);
  /** Anybody may have written it. */
  const isForeignText = html !== undefined && !props.isOwnPage;
  useImperativeHandle(
    props.ref,
    () => ({
      post: (data) => view.current?.injectJavaScript(deliveryScript(data, url, allowedOrigins)),
      run: (script) => view.current?.injectJavaScript(`${script}\n;true;`),
      reload: () => view.current?.reload(),
    }),
    [url, allowedOrigins],
  );

  function handleMessage({ nativeEvent }: WebViewMessageEvent) {
    const origin = originOf(nativeEvent.url);
    const isOwnText = html !== undefined && origin === originOf(baseUrl);
    if (isOwnText || mayBeHeard(origin, url, allowedOrigins)) onMessage?.({ data: nativeEvent.data, origin });
  }

  function mayLoad(request: { url: string; isTopFrame?: boolean }): boolean {
    const { url: target, isTopFrame } = request;
    if (isTopFrame === false || target === url || /^about:blank/i.test(target)) return true;
    // Frames of a page may load such texts. As a link it would be a page without any of these rules.
    if (!isForeignText && /^(data|blob):/i.test(target)) return true;
    if (baseUrl && (target === baseUrl || target === `${baseUrl}/`)) return true;
    if (onNavigate) return onNavigate(target);
    if (html === undefined && isWebPage(target)) return true;
    void openUrl(target, { browser: 'system' });
    return false;
  }

  const early = isForeignText ? undefined : once(props.scriptBeforeLoad);
  const text = isForeignText ? guardedText(html, nonce, props.scriptBeforeLoad) : html;
  if (html === undefined && !isWebPage(url ?? '')) return <View style={props.style} testID={props.testID} />;
  return (
    <View style={props.style} testID={props.testID}>
      <PhonePage
        key={key}
        ref={view}
        style={props.isSeenThrough && { backgroundColor: 'transparent' }}
        source={text === undefined ? { uri: url ?? '' } : { html: text, baseUrl }}
        // The view's own list would hand whatever it doesn't name to the system, unseen by the rules above.
        originWhitelist={['*']}
        onShouldStartLoadWithRequest={mayLoad}
        // Without a listener the page gets no way to speak to the app at all.
        onMessage={onMessage && handleMessage}
        injectedJavaScriptBeforeContentLoaded={early}
        injectedJavaScript={early}
        onLoad={handleLoad}
        onError={(event) => handleError(event.nativeEvent.description)}
        onRenderProcessGone={handleEnd}
        onHttpError={(event) => handleError(`HTTP ${event.nativeEvent.statusCode}`, true)}
        scrollEnabled={props.scrollEnabled ?? true}
        // On Android such a page keeps every finger from the scroll view around it.
        nestedScrollEnabled={props.scrollEnabled ?? true}
        // A web page has a layout of its own, in which Android would enlarge the letters alone.
        {...(html === undefined && { textZoom: 100 })}
        // Not `incognito`: on Android it deletes the cookies of every open page, such as a game that waits below.
        cacheEnabled={!props.privateMode}
        allowsInlineMediaPlayback
        allowsFullscreenVideo={props.allow?.includes('fullscreen')}
        allowsProtectedMedia={props.allow?.includes('encrypted-media')}
        mediaPlaybackRequiresUserAction={false}
        allowFileAccess={false}
        setSupportMultipleWindows={props.opensWindowsOutside === true}
        // On iOS the listener alone sends each new window outside.
        onOpenWindow={
          props.opensWindowsOutside
            ? ({ nativeEvent }) => void openUrl(nativeEvent.targetUrl, { browser: 'system' })
            : undefined
        }
        accessibilityLabel={props.title}
      />
    </View>
  );
}
