/*
 * Finds the form for a deposit method in one of two tables, for saved and for unsaved methods.
 * DepositForm renders it without props, so a form has to get its data elsewhere. A name without an
 * entry or without cashier support ends in assertUnreachable.
 */
import type { ComponentType } from 'react';
import { hasVarantisCashierSupport } from '../methods/catalogue';
import { assertUnreachable } from '../reports/capture';
import { CardDepositForm } from './cards/CardDepositForm';
import { SavedPaymentForm } from './cards/SavedPaymentForm';
import { IBTDepositForm } from './forms/IBTDepositForm';
import { PayNearMeDepositForm } from './forms/PayNearMeDepositForm';
import { PayPalDepositForm } from './forms/PayPalDepositForm';
import { VenmoDepositForm } from './venmo/VenmoDepositForm';

interface DepositFormProps {
  paymentMethodName: string;
  isSaved: boolean;
}

/**
 * Returns a component, so the report is made when the form is rendered and not while the tables
 * are built.
 */
const missing = (name: string) => () => assertUnreachable({ message: `${name} Form not configured` });

const SAME = { PayPal: PayPalDepositForm, 'Online Banking': IBTDepositForm, PayNearMe: PayNearMeDepositForm };

/**
 * Partial makes a lookup possibly undefined, so the check in DepositForm can't be forgotten.
 */
const UNSAVED: Partial<Record<string, ComponentType>> = {
  ...SAME,
  Cards: CardDepositForm,
  Venmo: VenmoDepositForm,
  WireTransfer: missing('Unsaved Wire Transfer'),
  Retail: missing('Unsaved Retail Deposit'),
};

const SAVED: Partial<Record<string, ComponentType>> = {
  ...SAME,
  Cards: SavedPaymentForm,
  Venmo: SavedPaymentForm,
  WireTransfer: missing('Saved Wire Transfer'),
  Retail: missing('Saved Retail Deposit'),
};

/** The form of a method. Those without one are paid elsewhere, and never lead here. */
export function DepositForm(props: DepositFormProps) {
  const { paymentMethodName, isSaved } = props;
  // "Cards" gives SavedPaymentForm when saved and CardDepositForm otherwise; "PayPal" gives the
  // same form both ways.
  const Form = (isSaved ? SAVED : UNSAVED)[paymentMethodName];
  if (!Form || !hasVarantisCashierSupport({ paymentMethodName })) {
    return assertUnreachable({ message: `Form not configured for ${JSON.stringify(props)}` });
  }
  return <Form />;
}
