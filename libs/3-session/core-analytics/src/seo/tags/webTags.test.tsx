/** @jest-environment jsdom */
import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { useSeoUrlValidation } from '../urls/useSeoUrlValidation';
import { JsonLd } from './JsonLd.web';
import { useJsonLd } from './useJsonLd.web';
import { useWebSeoTags } from './useWebSeoTags.web';

/**
 * Uses the web variants of the hooks and the component in one page, as a real page could.
 */
function Page() {
  useSeoUrlValidation();
  useWebSeoTags({ description: 'Golf odds', canonicalUrl: 'https://site.example/golf' });
  useJsonLd({ '@type': 'WebSite' }, 'site');
  // Without data no script is made, so the count in the head stays at one.
  useJsonLd(null, 'nothing-yet');
  return <JsonLd data={{ name: '</script>' }} testID="event" />;
}

it('describes the page while it is mounted and leaves the head as it was', () => {
  // The head has a description but no canonical link, so the test covers both ways back: restoring
  // a former value and removing an added element.
  document.head.innerHTML = '<meta name="description" content="The app">';
  // By the address rules this would go to "/americanfootball": the path is in REDIRECT_MAP, and
  // "tab" is a stripped parameter.
  history.replaceState(null, '', '/odds/nfl?tab=live');
  const before = document.head.innerHTML;
  const box = document.body.appendChild(document.createElement('div'));
  const root = createRoot(box);
  act(() => root.render(<Page />));
  expect(document.querySelector('meta[name="description"]')?.getAttribute('content')).toBe('Golf odds');
  expect(document.querySelector('link[rel="canonical"]')?.getAttribute('href')).toBe('https://site.example/golf');
  // Only the record of useJsonLd is in the head; the one of JsonLd is rendered inside the box.
  expect(document.head.querySelectorAll('script')).toHaveLength(1);
  expect(JSON.parse(box.querySelector('script')?.textContent ?? '')).toMatchObject({ name: '</script>' });
  // The rules for indexed addresses would send a player elsewhere.
  expect(location.pathname + location.search).toBe('/odds/nfl?tab=live');
  act(() => root.unmount());
  expect(document.head.innerHTML).toBe(before);
});
