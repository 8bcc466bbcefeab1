import { vuiForceDarkTheme } from '@varantis/core-buildtime-config';
import { QuickLinks as QuickLinksStrip } from '@varantis/ui/sbk/QuickLinks';
import { VUITheme, type ThemeKey } from '@varantis/ui/theme';
import { useWindowDimensions, View } from 'react-native';
import { useStillOrder } from '../page/useStillOrder';
import { useQuickLinksQuery } from './useQuickLinksQuery';

interface QuickLinksProps {
  forceSkeleton?: boolean;
  jurisdictionOverride?: string | null;
  /** Of the page around them. */
  refreshCount?: number;
  /** Leaves out what only advertises bets. */
  isOnBreak?: boolean;
}

const MIN_HEIGHT = 78;

/** The strip draws one skeleton for each item, so it needs some before the links are there. */
const PLACEHOLDERS = Array.from({ length: 10 }, (_, id) => ({ id, label: '' }));

/** The shortcuts at the top of the home page. They stand on the header's colours, so they are always dark. */
export function QuickLinks({
  forceSkeleton = false,
  jurisdictionOverride = null,
  refreshCount,
  isOnBreak,
}: QuickLinksProps) {
  const { data = [], isPending: isLoading, isError } = useQuickLinksQuery(jurisdictionOverride, isOnBreak);
  const items = useStillOrder(data, ({ label }) => label, refreshCount);
  const { width } = useWindowDimensions();
  if (!isLoading && (isError || items.length === 0)) return null;

  return (
    <View style={{ maxWidth: width, minHeight: MIN_HEIGHT }}>
      <VUITheme theme={vuiForceDarkTheme as ThemeKey}>
        <QuickLinksStrip
          items={isLoading ? PLACEHOLDERS : items}
          accessibilityLabel="Quick links"
          type="minimal"
          mode="dark"
          size="xs"
          bgColor="neutrals-transparent"
          showControls="hover"
          showFade={false}
          overlay
          controlButtonsHideAtEdge
          draggable
          allowReselect
          leftPadding={8}
          itemSpacing={4}
          topPadding={8}
          bottomPadding={8}
          skeleton={isLoading || forceSkeleton}
        />
      </VUITheme>
    </View>
  );
}
