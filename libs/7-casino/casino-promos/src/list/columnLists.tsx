import { FlashList, type FlashListProps } from '@shopify/flash-list';
import { usePageScroll, useTabBarHeight } from '@varantis/sportsbook-shared';
import { PageScrolledList } from '@varantis/sportsbook-shared/virtualList';
import { useState } from 'react';
import { useWindowDimensions, View } from 'react-native';

export const threeColumnStrategy = (width: number): number => (width >= 1200 ? 3 : width >= 720 ? 2 : 1);

/** Beside other content the cards stand in one column, however wide that is. */
const getFluidColumnCount = (_width: number): number => 1;

const FREE = { disabled: true };

type ColumnListProps<Item> = Omit<FlashListProps<Item>, 'numColumns'>;

export function PromoColumnList<Item>({ numColumns, contentContainerStyle, ...props }: FlashListProps<Item>) {
  // The last row has to clear the bar that lies over the page.
  const covered = useTabBarHeight();
  // On a desktop the page scrolls, and the list with it.
  const List = usePageScroll() === null ? FlashList : PageScrolledList;
  return (
    <List<Item>
      // A list can't change its columns.
      key={numColumns}
      showsVerticalScrollIndicator={false}
      // A bonus that is taken or given up changes its place, and the page would follow the card there.
      maintainVisibleContentPosition={FREE}
      {...props}
      numColumns={numColumns}
      contentContainerStyle={{ paddingBottom: covered + 16, ...contentContainerStyle }}
    />
  );
}

/** As many columns as the window has room for. */
export function ThreeColumnList<Item>(props: ColumnListProps<Item>) {
  const { width } = useWindowDimensions();
  return <PromoColumnList {...props} numColumns={threeColumnStrategy(width)} />;
}

/** For a place beside other content, whose own width counts. */
export function FluidColumnList<Item>(props: ColumnListProps<Item>) {
  const [width, setWidth] = useState(0);
  return (
    <View className="flex-1" onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      {width > 0 && <PromoColumnList {...props} numColumns={getFluidColumnCount(width)} />}
    </View>
  );
}
