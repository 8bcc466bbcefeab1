/*
 * Gives a fixed piece of HTML with a script to `PageView` and shows the last message that comes
 * back below it. The script tries to read the storage and the title of the page around it, and
 * reports each as a value or as "refused".
 */
import { PageView } from '@varantis/platform';
import { Body } from '@varantis/ui/Body';
import { useState } from 'react';
import { View } from 'react-native';

/** A text from outside that tries what it must not be able to do. */
const html = `
  <h1>Terms</h1>
  <a href="https://help.example/terms">More</a>
  <script>
    const attempt = (work) => { try { return String(work()); } catch { return 'refused'; } };
    ReactNativeWebView.postMessage([
      'storage ' + attempt(() => localStorage.length),
      'app ' + attempt(() => parent.document.title),
    ].join(', '));
  </script>`;

export default function PageViewPage() {
  // When both attempts throw, this becomes "storage refused, app refused".
  const [heard, setHeard] = useState('nothing yet');
  return (
    <View className="flex-1 bg-bg-base">
      <PageView title="Terms" html={html} style={{ flex: 1 }} onMessage={({ data }) => setHeard(String(data))} />
      <Body className="p-4">{heard}</Body>
    </View>
  );
}
