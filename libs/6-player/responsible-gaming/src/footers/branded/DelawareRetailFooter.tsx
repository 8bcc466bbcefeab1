/*
 * Draws the extra block that BrandedFooter places before its disclaimers in a Delaware venue:
 * three paragraphs with phone and web links, and the lottery's mark beside them. It takes no props
 * and keeps no state. The small helpers fix the text size and link style, so that the block reads
 * as one piece.
 */
import { Link } from '@varantis/ui/Link';
import { Body } from '@varantis/ui/Typography';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import Svg, { Path, Rect, Text } from 'react-native-svg';

/**
 * Serves as both the link's target and its visible text, so the two cannot differ.
 */
const COUNCIL = 'https://www.deproblemgambling.org/';

/**
 * Inline, so that the link flows within the sentence around it. The same component takes "tel:"
 * and web addresses.
 */
const FooterLink = ({ url, children }: { url: string; children: string }) => (
  <Link inline size="xs" className="underline" url={url}>
    {children}
  </Link>
);

/**
 * The title is nested in the outer Body, which keeps it on the same line as the words that follow;
 * that is why those texts begin with " - ". Without a title only the children appear.
 */
const Paragraph = ({ title, children }: { title?: string; children: ReactNode }) => (
  <Body size="xs">
    {title && <Body size="xs-bold">{title}</Body>}
    {children}
  </Body>
);

/**
 * Marked accessible as a whole, so a screen reader gets the one label instead of the separate
 * words in the drawing. The size equals the viewBox, hence one unit is one layout pixel, and x =
 * 40.5 with a middle anchor centres the text in the width of 81.
 */
const LotteryMark = () => (
  <View accessible role="img" accessibilityLabel="Delaware Lottery Games">
    <Svg width={81} height={52} viewBox="0 0 81 52">
      <Rect width={81} height={52} rx={6} fill="#0A3A6B" />
      <Path
        d="M40.500 5l3.100 6.300 6.900 1-5 4.900 1.200 6.900-6.200-3.300-6.200 3.300 1.200-6.900-5-4.900 6.900-1z"
        fill="#F2B632"
      />
      <Text x={40.5} y={35} fill="#FFFFFF" fontSize={9} fontWeight="bold" textAnchor="middle">
        DELAWARE
      </Text>
      <Text x={40.5} y={45} fill="#FFFFFF" fontSize={7} textAnchor="middle">
        LOTTERY GAMES
      </Text>
    </Svg>
  </View>
);

/** What the state's lottery wants to be said where its bets are taken over the counter. */
export const DelawareRetailFooter = () => (
  <View testID="delaware-retail-footer" className="w-full flex-row flex-wrap items-center justify-between gap-md">
    <View className="min-w-[240px] flex-1 gap-sm">
      <Paragraph title="Play Responsibly">
        {' - If you or someone you know has a gambling problem, call Delaware Council on Gambling Problems Helpline: '}
        <FooterLink url="tel:18888508888">1-888-850-8888</FooterLink>
        {' or visit '}
        <FooterLink url={COUNCIL}>{COUNCIL}</FooterLink>.
      </Paragraph>
      <Paragraph title="It's the Law">
        {
          ' - You must be 18 years of age or older to purchase Delaware Lottery tickets. You must be 21 years of age or older to play Video Lottery, Sports Lottery, Table Games and Internet Games.'
        }
      </Paragraph>
      <Paragraph>
        {'For winning numbers and other Delaware Lottery information, call '}
        <FooterLink url="tel:18003386200">1-800-338-6200</FooterLink>.
      </Paragraph>
    </View>
    <LotteryMark />
  </View>
);
