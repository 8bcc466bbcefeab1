/*
 * Draws the marks under the strip and turns a press on one into a slide index for the caller. In
 * item mode there is a dot for each slide. In page mode the slides that fit at the start and at
 * the end are merged into one wide mark each, with single dots between them. Page mode needs both
 * count observables; without them the dots of item mode appear.
 */
import { View } from 'react-native';
import { useValue, type Observable } from '@varantis/state';
import { cx } from '../../../styling/cx';
import { Pressable } from '../Pressable/Pressable';
import { paginationStyles } from './paginationStyles';

interface CarouselPaginationProps {
  totalItems: number;
  $activeIndex: Observable<number>;
  onDotPress?: (index: number) => void;
  visible?: boolean;
  paginationId?: string;
  mode?: 'item' | 'page';
  $startCount?: Observable<number>;
  $endCount?: Observable<number>;
}

// Dots are small and close together; the space above and below them is free.
const hitSlop = { top: 18, bottom: 18, left: 2, right: 2 };

interface MarkProps extends Pick<CarouselPaginationProps, '$activeIndex' | 'onDotPress'> {
  first: number;
  last: number;
  target: number;
  label: string;
}

/** Stands for one slide, or for a range of them. It watches only whether it is active itself. */
function PaginationMark({ first, last, target, label, $activeIndex, onDotPress }: MarkProps) {
  // The range includes both ends, so a single dot has first equal to last.
  const isActive = useValue(() => {
    const active = $activeIndex.get();
    return active >= first && active <= last;
  });
  const count = last - first + 1;
  // A wide mark takes the room of the dots it replaces, 8 for a dot and 4 for a gap: three slides
  // give 3 * 8 + 2 * 4 = 32.
  const range = count > 1 ? { width: count * 8 + (count - 1) * 4, height: 8, borderRadius: 4 } : undefined;
  return (
    <Pressable
      accessibilityRole="tab"
      accessibilityLabel={label}
      aria-selected={isActive}
      hitSlop={hitSlop}
      onPress={() => onDotPress?.(target)}
    >
      <View
        className={
          range ? cx(isActive ? 'bg-fg-default' : 'bg-fg-subtle') : paginationStyles({ active: isActive }).dot()
        }
        style={range}
      />
    </Pressable>
  );
}

function Dots({
  from,
  to,
  ...rest
}: Pick<CarouselPaginationProps, '$activeIndex' | 'onDotPress'> & { from: number; to: number }) {
  // "to" is excluded, so from 3 to 6 draws dots for the indexes 3, 4 and 5. If "to" lies before
  // "from", nothing is drawn.
  return Array.from({ length: Math.max(0, to - from) }, (_, step) => {
    const index = from + step;
    return (
      <PaginationMark
        key={index}
        {...rest}
        first={index}
        last={index}
        target={index}
        label={`Go to slide ${index + 1}`}
      />
    );
  });
}

type PageProps = CarouselPaginationProps & Required<Pick<CarouselPaginationProps, '$startCount' | '$endCount'>>;

function PagePagination({ totalItems, $startCount, $endCount, $activeIndex, onDotPress, paginationId }: PageProps) {
  const startCount = useValue($startCount);
  const endCount = useValue($endCount);
  // The counts stay 0 until the strip and at least one slide have been measured, so no marks
  // appear before that.
  if (startCount === 0 || endCount === 0) return null;
  // Index of the first slide in the last mark. With 10 slides, 3 at the start and 4 at the end it
  // is 6: the marks cover 0-2, then 3, 4 and 5 singly, then 6-9.
  const lastPage = totalItems - endCount;
  const shared = { $activeIndex, onDotPress };
  return (
    <View className={paginationStyles({ visible: true }).wrapper()} id={paginationId} accessibilityRole="tablist">
      <PaginationMark {...shared} first={0} last={startCount - 1} target={0} label={`Go to slides 1-${startCount}`} />
      <Dots {...shared} from={startCount} to={lastPage} />
      <PaginationMark
        {...shared}
        first={lastPage}
        last={totalItems - 1}
        target={totalItems - 1}
        label={`Go to slides ${lastPage + 1}-${totalItems}`}
      />
    </View>
  );
}

export function CarouselPagination(props: CarouselPaginationProps) {
  const { totalItems, $activeIndex, onDotPress, visible, paginationId, mode = 'item', $startCount, $endCount } = props;
  if (!visible || totalItems < 2) return null;
  if (mode === 'page' && $startCount && $endCount) {
    return <PagePagination {...props} $startCount={$startCount} $endCount={$endCount} />;
  }
  return (
    <View className={paginationStyles({ visible: true }).wrapper()} id={paginationId} accessibilityRole="tablist">
      <Dots $activeIndex={$activeIndex} onDotPress={onDotPress} from={0} to={totalItems} />
    </View>
  );
}
