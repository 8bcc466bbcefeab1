/*
 * Renders the help texts for withdrawals, with links to past transactions, payment support, live
 * chat and the phone line. The history and chat links act inside the app and close the cashier
 * before they go on. The other two just carry a `url` and don't close it here.
 */
import { SUPPORT_PHONE_NUMBER, SUPPORT_PHONE_TEL } from '@varantis/account-flow/support';
import { useLiveChat } from '@varantis/live-chat';
import { Body } from '@varantis/ui/Body';
import { Link, type LinkProps } from '@varantis/ui/Link';
import { useRouter } from 'expo-router';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { cashierActions } from '../store/cashierActions';
import { getPaymentSupportUrl } from './getPaymentSupportUrl';

/**
 * The props are spread last, so whatever a caller passes replaces the default. A `className` is
 * replaced as a whole, not merged, which is why the phone link repeats `underline`.
 */
const FooterLink = (props: LinkProps) => <Link inline size="sm" color="fg-primary" className="underline" {...props} />;

/** Leaves the cashier for the account's list of payments. */
function TransactionHistoryLink({
  size = 'md',
  children = 'Transaction History',
}: Pick<LinkProps, 'size' | 'children'>) {
  const router = useRouter();
  // The account is a modal route of its own, so the cashier is closed before that route is pushed.
  const open = () => {
    cashierActions.close();
    router.push({ pathname: '/(modal)/account', params: { path: 'my-account.transactions-history' } });
  };
  return (
    <FooterLink size={size} onPress={open}>
      {children}
    </FooterLink>
  );
}

const Paragraph = ({ children }: { children: ReactNode }) => (
  <Body size="sm" color="fg-moderate">
    {children}
  </Body>
);

export function WithdrawalFooter() {
  const { openChat } = useLiveChat();
  const chat = () => {
    cashierActions.close();
    void openChat('withdrawal-footer');
  };
  // The explicit `{' '}` keeps the space before a link that starts on a new line, which JSX would
  // otherwise drop.
  return (
    <View className="gap-sm">
      <Paragraph>
        Some withdrawals may require additional review and will be processed within 24 hours. You can find your past
        withdrawals in <TransactionHistoryLink size="sm">Transaction History.</TransactionHistoryLink>
      </Paragraph>
      <Paragraph>
        For questions about payment methods, processing times or restrictions view our{' '}
        <FooterLink url={getPaymentSupportUrl()}>Payment Support.</FooterLink>
      </Paragraph>
      <Paragraph>
        If you are experiencing issues, <FooterLink onPress={chat}>Chat with Us</FooterLink> or by calling us at:{' '}
        <FooterLink url={SUPPORT_PHONE_TEL} className="whitespace-nowrap underline">
          {SUPPORT_PHONE_NUMBER}
        </FooterLink>
        .
      </Paragraph>
    </View>
  );
}
