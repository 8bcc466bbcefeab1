import { fetchedOnUse } from '@varantis/platform';
import { BoxScoreHorizontal } from './BoxScoreHorizontal';
import { useBoxScoreContext } from './useBoxScore';

/** The first of the two pages, which stands until the second and the swipe to it have come. */
function FirstPage() {
  const { height, _fades, _patterns } = useBoxScoreContext()._props;
  return <BoxScoreHorizontal height={height} fades={_fades} patterns={_patterns} className="pb-md" />;
}

export const BoxScoreLivePaginated = fetchedOnUse(
  async () => (await import('./BoxScoreLivePaginated')).BoxScoreLivePaginated,
  <FirstPage />,
);
