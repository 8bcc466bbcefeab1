/*
 * Turns the button's props into the text, label, classes and handler that a view needs. The
 * balance is first read out of its observable, then written in full; the short form replaces it
 * only in the visible text.
 */
import { CURRENCY_SYMBOLS } from '@varantis/core-jurisdiction';
import { Platform } from 'react-native';
import { type ObservableProp, useObservableProp } from '../../../hooks/useObservableProp';
import { formatNumber } from '../AnimatedNumber/formatNumber';
import { DepositButtonStyles, type DepositButtonVariant } from './depositButtonStyles';
import { formatBalance } from './formatBalance';

export interface DepositButtonProps {
  variant?: DepositButtonVariant;
  /** Dollars, not cents. Without a known balance the button reads "Deposit". */
  balance?: ObservableProp<number | null | undefined>;
  /** Writes "C$" in place of "$". */
  isCanadian?: boolean;
  /**
   * Shows 12,345 as $12.3K; the accessibility label keeps the full amount.
   */
  formatBalance?: boolean;
  animateBalance?: boolean;
  disabled?: boolean;
  highlighted?: boolean;
  onPress?: () => void;
  /** Taken when there is no `onPress`. */
  onClick?: () => void;
  className?: string;
  testID?: string;
}

/**
 * Made once for the module, so its identity stays the same from render to render.
 */
const $state = {};

export function useDepositButton(props: DepositButtonProps) {
  const { variant = 'filled', disabled = false, highlighted = false, className = '', testID } = props;
  const balance = useObservableProp(props.balance);
  // Zero is a known balance here; only null and undefined are not.
  const _hasBalance = balance !== null && balance !== undefined;
  const _format = props.isCanadian ? 'canadianCurrency' : 'currency';
  // Feeds the accessibility label too, so it is worked out even when the short form is shown.
  const amount = _hasBalance ? formatNumber(balance, _format) : 'Deposit';
  return {
    $state,
    _props: {
      variant,
      disabled,
      highlighted,
      onPress: props.onPress ?? props.onClick,
      className,
      testID,
      _hasBalance,
      _format,
      _displayText: props.formatBalance
        ? formatBalance(balance, CURRENCY_SYMBOLS[props.isCanadian ? 'CAD' : 'USD'])
        : amount,
      _accessibilityLabel: _hasBalance ? `Deposit, balance ${amount}` : 'Deposit',
      _classes: DepositButtonStyles({ variant, disabled, highlighted, _isWeb: Platform.OS === 'web' }),
    },
  };
}
