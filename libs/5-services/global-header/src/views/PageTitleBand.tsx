import { Button } from '@varantis/ui/Button';
import { Icon } from '@varantis/ui/Icon';
import { Pressable } from '@varantis/ui/Pressable';
import { Heading } from '@varantis/ui/Typography';
import { View } from 'react-native';
import { useGoBack } from '../navigation/useGuardedNavigate';
import { usePageHeaderConfigValue } from '../pageHeader/pageHeaderConfig';
import { HeaderBackdrop } from './HeaderBackdrop';
import { resolvePageHeader } from './resolvePageHeader';
import type { HeaderLayer } from './types';

const onDark = { type: 'onDark' } as const;

interface PageTitleBandProps {
  layers?: readonly HeaderLayer[];
  /** Of the page below, which stays the same behind a dialog. */
  path: string;
}

/** In wide windows the bar keeps the logo, and the page's title stands below it. */
export function PageTitleBand({ layers, path }: PageTitleBandProps) {
  const page = resolvePageHeader(usePageHeaderConfigValue(), layers);
  const onBackPress = useGoBack();
  const { title, titleIcon, titleIconSize, showTitleDropdown, onTitlePress, showBackButton, background } = page;
  // Only the home page has no title. Any other one may still be loading, and must not push its content down later.
  if (page.showLogo ? path === '/' : !title && !showBackButton) return null;
  // The fade hides the seam between two colours. On one colour, at this width, it would be a stain.
  const isOneColor = background?.primaryColor === background?.secondaryColor;
  const heading = title && (
    <View className="flex-row items-center gap-2xs">
      {titleIcon && <Icon name={titleIcon} size={titleIconSize} color="fg-global-white" mode="dark" decorative />}
      <Heading size="lg-bold" color="fg-global-white" numberOfLines={1} role="heading" aria-level={1}>
        {title}
      </Heading>
      {showTitleDropdown && <Icon name="icon_ui_chevron_down" size="xs" color="fg-global-white" decorative />}
    </View>
  );
  return (
    <View testID="global-header-page" className="min-h-12 w-full flex-row items-center gap-2xs px-md">
      <HeaderBackdrop background={isOneColor ? { ...background, fades: [] } : background} />
      {showBackButton && (
        // A button stands at the start of its row; the box lets it be centred.
        <View className="-ml-xs">
          <Button
            testID="global-header-back"
            type="minimal"
            size="md"
            leftIcon="icon_ui_chevron_left"
            accessibilityLabel="Back"
            forceReadability={onDark}
            onPress={onBackPress}
          />
        </View>
      )}
      {onTitlePress && title ? (
        <Pressable
          testID="global-header-title"
          role="button"
          aria-label={`${title} dropdown`}
          className="min-h-11 justify-center"
          onPress={onTitlePress}
        >
          {heading}
        </Pressable>
      ) : (
        heading
      )}
    </View>
  );
}
