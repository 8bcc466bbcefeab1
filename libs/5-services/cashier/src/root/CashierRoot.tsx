import { PaymentWebView } from '../payment/PaymentWebView';
import { CashierDrawer } from '../sheet/CashierDrawer';

/** Mounted once beside the navigator, when somebody first wants the cashier. */
export const CashierRoot = () => (
  <>
    <CashierDrawer />
    <PaymentWebView />
  </>
);
