import { trackAllSportsMenuClick } from '@varantis/sportsbook-shared/tracking';
import { ListRow, type ListRowProps } from '@varantis/ui/ListRow';
import { Skeleton } from '@varantis/ui/Skeleton';
import { router } from 'expo-router';
import { View } from 'react-native';

export const CHEVRON = { name: 'icon_ui_chevron_right', size: 'sm', color: 'fg-subtle' } as const;

/** The height and the margins of every row of the menus. */
export const MENU_ROW = 'min-h-12 px-md hover:bg-bg-subtle focus-visible:px-md';

interface MenuRowProps extends Pick<ListRowProps, 'label' | 'testID' | 'leading' | 'trailing'> {
  /** Without it the row does nothing. */
  href: string | undefined;
  /** Competitions and collections are set lighter than the sports. */
  regular?: boolean;
}

export function MenuRow({ href, regular, ...row }: MenuRowProps) {
  const open = () => {
    if (!href) return;
    trackAllSportsMenuClick(row.label);
    router.navigate(href);
  };
  return (
    <ListRow
      {...row}
      labelProps={{ size: regular ? 'md' : 'md-bold' }}
      icon={CHEVRON}
      className={MENU_ROW}
      onPress={open}
    />
  );
}

/** Eight rows in the shape of those that follow. */
export function AllSportsSkeleton() {
  return (
    <View testID="all-sports-skeleton">
      {Array.from({ length: 8 }, (_, row) => (
        <View key={row} className="h-12 flex-row items-center gap-sm border-b border-fg-minimal px-md">
          <Skeleton width={24} height={24} />
          <Skeleton width={row % 2 ? 88 : 120} height={14} />
        </View>
      ))}
    </View>
  );
}
