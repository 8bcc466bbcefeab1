/*
 * Checks how usePoseAllocation hands out poses, and which parts of a rendered PromoBanner report a
 * press. The pose cases put one athlete on each side with the same traits, so both fall in one
 * group of two.
 */
import { fireEvent, render, renderHook, screen } from '@testing-library/react-native';
import { usePoseAllocation } from './poseAllocation';
import { PromoBanner } from './PromoBanner';
import type { PromoBannerAthlete } from './types';

// Two football players share 2 poses, so the step is 3, not 2, and variation 1 gives 3 % 2 = 1 and
// 4 % 2 = 0. The female goalie falls back to the one female pose, which both athletes then share.
it.each<[Partial<PromoBannerAthlete>, number, number[]]>([
  [{}, 1, [2, 3]],
  [{}, -1, [6, 7]],
  [{ team: { name: 'Owls', competitionType: 'NFL' } }, 1, [1, 0]],
  [{ sport: 'icehockey', position: 'G' }, 3, [2, 3]],
  [{ sport: 'icehockey', position: 'g', gender: 'female' }, 3, [0, 0]],
  [{ sport: 'golf' }, 2, [0, 1]],
])('gives two athletes like %j in variation %i the poses %j', (athlete, silhouetteVariation, poses) => {
  const slot = (name: string) => ({ type: 'silhouettes' as const, athletes: [{ name, ...athlete }] });
  const props = { leadingSlot: slot('Kessel'), trailingSlot: slot('Vance'), silhouetteVariation };
  const { leadingPoses, trailingPoses } = renderHook(() => usePoseAllocation(props)).result.current;
  expect([...leadingPoses, ...trailingPoses]).toEqual(poses);
});

it('reports its price and a completed button, but not a disabled one', () => {
  const pressed: string[] = [];
  render(
    <PromoBanner
      valuePanel={{ title: 'Owls to win', marketButton: { id: '1', odds: '+175', previousOdds: '+120' } }}
      contentPanel={{
        primaryCTA: { text: 'Opted In', state: 'completed' },
        secondaryCTA: { text: 'Terms', state: 'disabled' },
      }}
      onMarketButtonPress={() => pressed.push('price')}
      onPrimaryCTAPress={() => pressed.push('primary')}
      onSecondaryCTAPress={() => pressed.push('secondary')}
    />,
  );
  // A completed button shows a tick in its text, so it has to be looked up with it.
  for (const text of ['+175', '✓ Opted In', 'Terms']) fireEvent.press(screen.getByText(text));
  expect(pressed).toEqual(['price', 'primary']);
});
