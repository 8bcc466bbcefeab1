/*
 * Draws the same block of samples once for each entry of `themes`, wrapped in that theme, so that
 * a difference between themes shows up by scrolling. The block runs from text through icons and
 * buttons to avatars, backgrounds and a gradient border. Apart from the fonts there is no state,
 * and the buttons have no press handlers. Each block has its theme's name as test id, while ids
 * such as `btn-md` and `only-pill` occur once in every block: look them up inside the block of one
 * theme.
 */
import { Avatar, AvatarSlot } from '@varantis/ui/Avatar';
import { Background } from '@varantis/ui/Background';
import { Button, type ButtonProps } from '@varantis/ui/Button';
import { GradientBorder } from '@varantis/ui/GradientBorder';
import { Icon } from '@varantis/ui/Icon';
import { themes, VUITheme } from '@varantis/ui/theme';
import { Body, Display, Heading, vuiFontAssets } from '@varantis/ui/Typography';
import { useFonts } from 'expo-font';
import { ScrollView, View } from 'react-native';

/**
 * Each name is also the React key of its icon, so it may stand here only once. The list mixes
 * names with and without the `icon_` prefix, flags, brands and an animated icon.
 */
const icons = ['ui_warning', 'icon_ui_boost', 'icon_ui_heart', 'icon_sports_football', 'icon_sports_soccer', 'icon_sports_horse_racing', 'icon_sports_cricket', 'icon_sports_lacrosse', 'icon_sports_badminton', 'icon_sports_table_tennis', 'icon_sports_rowing', 'icon_sports_squash', 'icon_ui_flex_logo', 'brand_vrn_goblet', 'brand_vrn_laurel', 'brand_betguard_color_onLight', 'flag_canada', 'flag_united_states_of_america', 'brand_cc_visa_color', 'brand_cc_discover_color', 'brand_nba', 'brand_vrn_cash_at_casino', 'brand_cc_mastercard_visa_color', 'icon_ui_live_animated', 'icon_ui_triangle_md_up'];
/**
 * Each entry serves as the button's type, its label and its key. A type that the kit gains is
 * shown here only once it is added by hand.
 */
const types: ButtonProps['type'][] = ['primary', 'secondary', 'tertiary', 'minimal', 'destructive', 'base', 'skeleton', 'ghost'];

/** The kit's base in all themes on one page. */
export default function KitBase() {
  // Only the first value of `useFonts` is read. It stays false while the fonts load and also if
  // loading fails, and the page is then blank.
  const [loaded] = useFonts(vuiFontAssets);
  if (!loaded) return null;
  // The buttons without text carry an `accessibilityLabel`, as an icon alone gives a screen reader
  // no name. The second `Background` gets only fallback colours, which shows what is drawn when no
  // primary or secondary colour is passed.
  return (
    <ScrollView>
      {themes.map((theme) => (
        <VUITheme key={theme} theme={theme}>
          <View className="gap-xs bg-bg-base p-sm" testID={theme}>
            <Display size="md-bold">{theme}</Display>
            <Heading size="lg-bold" color="fg-primary">Kansas City at Buffalo</Heading>
            <Body color="text-fg-moderate">Bet $10, get $50 in bonus bets. <Body color="fg-text-link">Terms</Body></Body>
            <View className="flex-row flex-wrap gap-xs rounded-md bg-layer-two p-sm">
              {icons.map((name) => <Icon key={name} name={name} size="xl" color="fg-default" />)}
            </View>
            <View className="flex-row flex-wrap gap-xs">
              {types.map((type) => <Button key={type} type={type} text={type} size="sm" />)}
              {(['xs', 'sm', 'md', 'lg'] as const).map((size) => <Button key={size} size={size} text="Bet now" rightIcon="ui_chevron_right" testID={`btn-${size}`} />)}
              {(['pending', 'completed', 'alert', 'destructive'] as const).map((status) => <Button key={status} status={status} text={status} size="sm" />)}
              <Button disabled text="Disabled" size="sm" />
              <Button variant="loyalty" text="Loyalty" size="sm" leftIcon="brand_vrn_laurel" />
              <Button variant="pill" text="Pill" leftIcon="icon_ui_boost" />
              <Button variant="pill" selected text="Selected" />
              <Button leftIcon="icon_ui_x" accessibilityLabel="Close" testID="only-md" />
              <Button variant="pill" leftIcon="icon_ui_x" accessibilityLabel="Close" testID="only-pill" notification={{ type: 'dot' }} />
            </View>
            <Button fluid text="Place bet" description="Pays $25.00" rightIcon="ui_chevron_right" size="lg" />
            <View className="flex-row items-center gap-xs">
              <Avatar size="3xl" icon={<Icon name="ui_person" size="xl" />} slot={<AvatarSlot sizeMap={{ width: 48, height: 48 }} bg="status-positive" />} />
              <Avatar size="2xl" bgColor="bg-primary-minimal" borderColor="fg-primary" />
              <Background primaryColor="#00338D" secondaryColor="#E31837" colorMode="both" gradient="horizontal" width={120} height={40} fades={[{ preset: 'centerFade', width: 80 }]} />
              <Background fallbackPrimaryColor="bg-primary" fallbackSecondaryColor="bg-layer-three" colorMode="both" width={40} height={40} />
              <GradientBorder colors={['#C9A227', '#F5D76E', '#C9A227']} borderWidth={2} borderRadius={100} contentBackground="#14181B" glow>
                <View className="px-sm py-2xs"><Body color="fg-global-white">Jackpot</Body></View>
              </GradientBorder>
            </View>
            <Icon name="brand_varantis_sportsbook_color" size={96} />
          </View>
        </VUITheme>
      ))}
    </ScrollView>
  );
}
