/*
 * Draws a promotion's banner as a tile that leads to the promotion's own page.
 */
import { useRewardRoutes } from '@varantis/reward-center-data/routes';
import { Pressable } from '@varantis/ui/Pressable';
import { Image } from 'expo-image';
import { useRouter } from 'expo-router';
import { StyleSheet } from 'react-native';

/** A promotion that is told on a page of its own, and has nothing to join. */
interface MoreInfoItem {
  /**
   * Preferred over uid in the route. Null, missing and empty all fall back to uid, because the
   * press handler uses || and not ??.
   */
  slug?: string | null;
  uid: string;
  bannerImage: string;
  /**
   * Not drawn as text; it is only the spoken label of the tile and its picture.
   */
  title: string;
}

export function MoreInfoTile({ item }: { item: MoreInfoItem }) {
  const router = useRouter();
  const { moreInfo } = useRewardRoutes();
  return (
    <Pressable
      role="button"
      accessibilityLabel={item.title}
      className="h-[115px] w-[307px] max-w-full overflow-hidden rounded-lg bg-bg-layer-three"
      onPress={() => router.navigate(moreInfo(item.slug || item.uid))}
    >
      <Image
        source={{ uri: item.bannerImage }}
        accessibilityLabel={item.title}
        contentFit="cover"
        style={StyleSheet.absoluteFill}
      />
    </Pressable>
  );
}
