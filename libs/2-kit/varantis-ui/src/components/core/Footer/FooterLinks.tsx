/*
 * Lays columns of links in a wrapping row and places any children below it. It settles the default
 * link opener once and gives the same options to each column.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { defaultOpenLink } from './defaultOpenLink';
import { FooterLinkColumn } from './FooterLinkColumn';
import type { FooterLinkOptions } from './FooterLinkItem';
import type { FooterColumns } from './useFooterLinkSections';

interface FooterLinksProps extends FooterLinkOptions {
  /**
   * Left out, no columns are drawn, but the children still appear.
   */
  sections?: FooterColumns;
  children?: ReactNode;
}

/** Columns of links side by side, as many as the width holds. */
export const FooterLinks = ({
  sections = [],
  children,
  onLinkPress = defaultOpenLink,
  ...options
}: FooterLinksProps) => (
  <View className="w-full">
    <View className="w-full flex-row flex-wrap gap-3">
      {sections.map((links, index) => (
        <FooterLinkColumn key={`section-${index}`} links={links} onLinkPress={onLinkPress} {...options} />
      ))}
    </View>
    {children}
  </View>
);
