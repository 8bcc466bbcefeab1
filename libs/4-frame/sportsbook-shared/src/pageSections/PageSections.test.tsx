/*
 * Renders a page of sections in mixed states and checks which notices appear, that pressing their
 * buttons retries just the sections that failed, and that the notices go once the content is
 * there.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { PageSection, PageSections } from '.';

type State = 'shown' | 'empty' | 'failed' | 'partly';

test.each<[states: State[], notices: string[]]>([
  [['shown', 'failed', 'empty'], ['No 1']],
  [['failed', 'failed', 'empty'], ['Nothing']],
  [
    ['failed', 'partly'],
    ['No 0', 'No 1'],
  ],
  [['failed'], ['No 0']],
])('of sections that are %j the player is told %j', (states, notices) => {
  const retries: number[] = [];
  const page = (now: State[]) => (
    <PageSections title="Nothing">
      {now.map((state, index) => (
        <PageSection
          key={index}
          title={`No ${index}`}
          hasFailed={state === 'failed' || state === 'partly'}
          onRetry={() => retries.push(index)}
        >
          {(state === 'shown' || state === 'partly') && <Text>Content</Text>}
        </PageSection>
      ))}
    </PageSections>
  );
  const { rerender } = render(page(states));
  // The pattern finds both kinds of notice: `No 1` belongs to a section, `Nothing` to the page.
  expect(screen.getAllByText(/^No/).map(({ props }) => props.children)).toEqual(notices);

  // With two failed sections there is one button, and that single press has to push both 0 and 1.
  for (const button of screen.getAllByText('Try Again')) fireEvent.press(button);
  expect(retries).toEqual(states.flatMap((state, index) => (/failed|partly/.test(state) ? [index] : [])));
  rerender(page(states.map((): State => 'shown')));
  expect(screen.queryByText('Try Again')).toBeNull();
  expect(screen.getAllByText('Content')).toHaveLength(states.length);
});
