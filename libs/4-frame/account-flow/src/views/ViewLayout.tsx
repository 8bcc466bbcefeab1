import { Body, Heading } from '@varantis/ui/Typography';
import type { ReactNode } from 'react';
import { ScrollView, View } from 'react-native';

interface ViewLayoutProps {
  title?: string;
  subtitle?: string;
  footerText?: string;
  titleAlign?: 'left' | 'center' | 'right';
  titleSize?: 'xs' | 'sm' | 'md' | 'lg';
  titleBold?: boolean;
  children?: ReactNode;
  /** Below the scrolling content, always in view. */
  pinned?: ReactNode;
}

const ALIGN = { left: 'text-left', center: 'text-center', right: 'text-right' };

/** The scrolling content of a view inside the account menu. */
export function ViewLayout(props: ViewLayoutProps) {
  const {
    title,
    subtitle,
    footerText,
    titleAlign = 'left',
    titleSize = 'sm',
    titleBold = false,
    children,
    pinned,
  } = props;
  const content = (
    // A field's outline lies around its box, where a scrolling page without an edge would cut it off.
    <ScrollView className="-mx-2xs flex-1" contentContainerClassName="px-2xs pb-lg" keyboardShouldPersistTaps="handled">
      {title ? (
        <Heading
          size={titleBold ? `${titleSize}-bold` : titleSize}
          className={`${ALIGN[titleAlign]} ${subtitle ? 'mb-2xs' : 'mb-sm'}`}
          role="heading"
        >
          {title}
        </Heading>
      ) : null}
      {subtitle ? (
        <Body size="sm" color="fg-moderate" className="mb-sm">
          {subtitle}
        </Body>
      ) : null}
      {children}
      {footerText ? (
        <Body size="xs" color="fg-moderate" className="mt-md">
          {footerText}
        </Body>
      ) : null}
    </ScrollView>
  );
  if (!pinned) return content;
  return (
    <View className="flex-1">
      {content}
      <View className="py-sm">{pinned}</View>
    </View>
  );
}
