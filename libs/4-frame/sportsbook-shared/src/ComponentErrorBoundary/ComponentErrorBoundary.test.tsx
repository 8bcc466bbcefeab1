/*
 * Draws a row that throws on demand beside a heading, to show that the boundary contains the
 * failure and recovers.
 */
import { render, screen } from '@testing-library/react-native';
import { monitoring } from '@varantis/core-monitoring';
import { Text } from 'react-native';
import { ComponentErrorBoundary } from './ComponentErrorBoundary';

function Row({ name }: { name: string }) {
  if (name === 'broken') throw new Error('no teams');
  return <Text>{name}</Text>;
}

const page = (name: string) => (
  <>
    <Text>Heading</Text>
    <ComponentErrorBoundary context="EventRow" resetKey={name} fallback={null}>
      <Row name={name} />
    </ComponentErrorBoundary>
  </>
);

it('reports a failure under its context, keeps the page and tries again for the next item', () => {
  // React logs errors that a boundary catches as well; this keeps them out of the test's output.
  jest.spyOn(console, 'error').mockImplementation(() => {});
  const report = jest.spyOn(monitoring, 'captureError');
  render(page('broken'));
  expect(screen.getByText('Heading')).toBeTruthy();
  expect(report.mock.calls).toEqual([
    [new Error('no teams'), expect.objectContaining({ context: expect.stringContaining('EventRow') })],
  ]);
  // The name is also the `resetKey`: its change clears the failure before drawing, so the row is
  // tried again.
  screen.rerender(page('sound'));
  expect(screen.getByText('sound')).toBeTruthy();
});
