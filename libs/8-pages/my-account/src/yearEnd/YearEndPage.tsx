/*
 * Holds the layout and text pieces from which the year-end summary's pages can be put together.
 * The page scrolls its children and keeps one button below them; the button's props are spread
 * last, so a caller can override its width and size. The text pieces fix size and alignment, and
 * two of them, the bold text and the customer service link, are made to stand inside a paragraph.
 */
import { formatRequestDate } from '@varantis/account-flow/format';
import { getContactUsUrl } from '@varantis/account-flow/support';
import { ViewLayout } from '@varantis/account-flow/views';
import { useCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { openUrl } from '@varantis/platform';
import { Button } from '@varantis/ui/Button';
import { Link } from '@varantis/ui/Link';
import { Body, Heading } from '@varantis/ui/Typography';
import type { ComponentProps, ReactNode } from 'react';
import { View } from 'react-native';

/** A column with its one button at the bottom. */
export const YearEndPage = ({ button, children }: { button: ComponentProps<typeof Button>; children: ReactNode }) => (
  <View className="flex-1">
    <ViewLayout>
      <View className="items-center gap-md pt-md">{children}</View>
    </ViewLayout>
    <View className="py-md">
      <Button fluid size="lg" {...button} />
    </View>
  </View>
);

/**
 * Without a color the heading falls back to its own default.
 */
export const Title = ({ children, color }: { children: string; color?: string }) => (
  <Heading size="xl-bold" color={color} className="text-center" role="heading">
    {children}
  </Heading>
);

export const Lead = ({ children }: { children: string }) => (
  <Heading size="md-bold" className="text-center">
    {children}
  </Heading>
);

/**
 * Takes nodes and not just a string, so that a sentence can hold bold parts and links.
 */
export const Paragraph = ({ children }: { children: ReactNode }) => <Body className="text-center">{children}</Body>;

/**
 * The span tag keeps it in the line of the surrounding text; a block element would break the
 * sentence.
 */
export const Strong = ({ children }: { children: string }) => (
  <Body tag="span" size="md-bold">
    {children}
  </Body>
);

/** Stands inside a sentence. */
export function CustomerServiceLink() {
  // The contact page depends on the jurisdiction, so it is looked up here and callers need not
  // pass it. The page opens in the system's browser.
  const { jurisdictionCode } = useCurrentJurisdiction();
  return (
    <Link
      inline
      size="md"
      color="fg-primary"
      className="underline"
      onPress={() => void openUrl(getContactUsUrl(jurisdictionCode), { browser: 'system' })}
    >
      Customer Service
    </Link>
  );
}

/**
 * Null, undefined and an empty text all draw nothing, so callers can pass a date that may be
 * absent without a check.
 */
export const RequestedOn = ({ date }: { date?: string | null }) =>
  date ? (
    <Body size="sm" color="fg-moderate" className="text-center">
      {`Request submitted on ${formatRequestDate(date)}`}
    </Body>
  ) : null;
