/*
 * Shows the promotional text under the odds of a "promo" button. `PromoText` picks the form from
 * the type of its value: an element is returned as it is, a string becomes a heading, and a stake
 * goes through `Explainer`, which works out the winnings and hands them to `Winnings` to draw.
 */
import { dollarSign } from '@varantis/core-jurisdiction';
import { isValidElement } from 'react';
import { View } from 'react-native';
import { Heading } from '../../core/Typography/Typography';
import { formatAmount, winningsOf } from '../Odds/parseOdds';
import type { MarketButtonProps } from './types';

interface WinningsProps {
  /** "$10 Bet Wins" */
  lead: string;
  amount: string;
  selected?: boolean;
}

export function Winnings({ lead, amount, selected }: WinningsProps) {
  return (
    <View testID="market-button-explainer" className="mt-[2px] flex-row flex-wrap justify-center gap-x-2xs">
      <Heading size="sm-bold" color={selected ? 'fg-inverse' : 'fg-moderate'}>
        {lead}
      </Heading>
      <Heading testID="selection-win-amount" size="sm-bold" color={selected ? 'fg-inverse' : 'fg-primary'}>
        {amount}
      </Heading>
    </View>
  );
}

interface ExplainerProps {
  odds: string;
  bet: number;
  text?: string;
  selected?: boolean;
  currencySymbol?: string;
}

function Explainer({ odds, bet, text = 'Bet Wins', selected, currencySymbol = dollarSign() }: ExplainerProps) {
  if (!odds) return null;
  // Odds from which no winnings can be worked out show an amount of zero.
  const amount = formatAmount(winningsOf(bet, odds) ?? 0);
  return <Winnings lead={`${currencySymbol}${bet} ${text}`} amount={currencySymbol + amount} selected={selected} />;
}

type PromoTextProps = Pick<MarketButtonProps, 'promoText'> & Omit<ExplainerProps, 'bet' | 'text'>;

export function PromoText({ promoText, ...explainer }: PromoTextProps) {
  if (!promoText) return null;
  if (isValidElement(promoText)) return promoText;
  if (typeof promoText === 'string') {
    return (
      <Heading size="md" color={explainer.selected ? 'fg-inverse' : undefined} className="text-left">
        {promoText}
      </Heading>
    );
  }
  // Strings must be gone by now, since `in` throws on them. A `bet` of null shows nothing, but a
  // `bet` of 0 is still explained.
  return 'bet' in promoText && promoText.bet !== null ? <Explainer bet={promoText.bet} {...explainer} /> : null;
}
