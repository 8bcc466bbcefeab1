/*
 * Stacks one group's links in a column at least 150 wide that shares its row's spare width,
 * passing the options to each item.
 */
import { View } from 'react-native';
import { FooterLinkItem, type FooterLinkOptions } from './FooterLinkItem';
import type { FooterLink } from './footerLinks';

/**
 * Links without an id are keyed by label, so such labels must differ within a column.
 */
export const FooterLinkColumn = ({ links, ...options }: FooterLinkOptions & { links: readonly FooterLink[] }) => (
  <View className="min-w-[150px] flex-1 flex-col gap-3">
    {links.map((link) => (
      <FooterLinkItem key={link.id ?? link.label} link={link} {...options} />
    ))}
  </View>
);
