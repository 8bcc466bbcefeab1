/** @jest-environment jsdom */
import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { useJsonLd } from './useJsonLd.web';
import { useWebSeoTags } from './useWebSeoTags.web';

function Page() {
  useWebSeoTags({ description: 'Golf odds', canonicalUrl: 'https://site.example/golf' });
  useJsonLd({ name: '</script>' }, 'site');
  useJsonLd(null, 'nothing-yet');
  return null;
}

it('describes the page while it is mounted and leaves the head as it was', () => {
  document.head.innerHTML = '<meta name="description" content="The app">';
  const before = document.head.innerHTML;
  const box = document.body.appendChild(document.createElement('div'));
  const root = createRoot(box);
  act(() => root.render(<Page />));
  expect(document.querySelector('meta[name="description"]')?.getAttribute('content')).toBe('Golf odds');
  expect(document.querySelector('link[rel="canonical"]')?.getAttribute('href')).toBe('https://site.example/golf');
  expect(document.head.querySelectorAll('script')).toHaveLength(1);
  expect(JSON.parse(document.head.querySelector('script')?.textContent ?? '')).toMatchObject({ name: '</script>' });
  act(() => root.unmount());
  expect(document.head.innerHTML).toBe(before);
});
