/*
 * Draws the head of a rewards step: a line of text, a row of progress bars and the exit controls.
 * With steps to count, title and step share one line. Without them the title stands alone in large
 * type and no bars are drawn.
 */
import { useInsets } from '@varantis/ui/Layer';
import { useIsDesktopWeb } from '@varantis/sportsbook-shared';
import { Display } from '@varantis/ui/Display';
import { cx } from '@varantis/ui/styling';
import { Body } from '@varantis/ui/Typography';
import { View } from 'react-native';
import { ExitOnlyHeader } from '../container/ExitOnlyHeader';

const BAR = { width: 34, height: 4 };

interface RewardsHeaderProps {
  /** Counted from 0. */
  screenIndex: number;
  /** 0 leaves out the steps. */
  totalScreens: number;
  title?: string;
  isFirst: boolean;
  onBack: () => void;
  onExit: () => void;
}

/**
 * `controls` gathers `isFirst`, `onBack` and `onExit`, which go to `ExitOnlyHeader` untouched.
 */
export function RewardsHeader({ screenIndex, totalScreens, title, ...controls }: RewardsHeaderProps) {
  const { top } = useInsets();
  const isDesktop = useIsDesktopWeb();
  // Index 1 of 4 screens reads 'Step 2 of 4' and fills the first two bars. The bars are hidden
  // from screen readers, as this text says the same.
  const steps = `Step ${screenIndex + 1} of ${totalScreens}`;
  return (
    <View
      className="items-center justify-center gap-xs px-3xl pb-sm"
      style={{ paddingTop: top + (isDesktop ? 36 : 12) }}
    >
      {totalScreens > 0 ? <Body size="md">{title ? `${title} - ${steps}` : steps}</Body> : null}
      {totalScreens === 0 && title ? <Display size="lg-bold">{title}</Display> : null}
      <View className="flex-row gap-2xs" aria-hidden>
        {Array.from({ length: totalScreens }, (_, index) => (
          <View
            key={index}
            className={cx('rounded-full', index <= screenIndex ? 'bg-fg-default' : 'bg-fg-minimal')}
            style={BAR}
          />
        ))}
      </View>
      <ExitOnlyHeader {...controls} />
    </View>
  );
}
