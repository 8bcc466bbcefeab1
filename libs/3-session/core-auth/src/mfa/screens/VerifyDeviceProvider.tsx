import { createContext, use, type ReactNode } from 'react';
import type { MfaChannel } from '../../identity/mfaSchemas';

interface VerifyDeviceOptions {
  /** Rejects when the code is not accepted. */
  onVerify: (code: string) => Promise<unknown>;
  /** Sends another code. An answer of false says that none went out. */
  onResend: () => Promise<unknown>;
  displayError: string | null;
  isRateLimited: boolean;
  isLoading: boolean;
  onSuccess?: () => void;
  /** Closes the whole flow after the right code. A flow with a step of its own to follow says false. */
  dismissRootFlowOnSuccess?: boolean;
  showNextCta?: boolean;
  nextCtaText?: string;
  /** Without it no other channel is offered. */
  onChangeChannel?: (channel: MfaChannel) => Promise<unknown>;
  sentToNewContact?: boolean;
}

interface VerifyDeviceContextValue extends VerifyDeviceOptions {
  mfaMedium: 'phone' | 'email';
  dismissRootFlowOnSuccess: boolean;
  showNextCta: boolean;
}

export interface VerifyDeviceProviderProps extends VerifyDeviceOptions {
  /** Where the code went. Only whether it is a phone or an address is passed on. */
  contact?: string | null;
  children?: ReactNode;
}

const VerifyDeviceContext = createContext<VerifyDeviceContextValue | null>(null);

/** Hands a flow's operations and state to the code screen. */
export function VerifyDeviceProvider(props: VerifyDeviceProviderProps) {
  const { contact, children, dismissRootFlowOnSuccess = true, showNextCta = false } = props;
  const value: VerifyDeviceContextValue = {
    mfaMedium: contact && !contact.includes('@') ? 'phone' : 'email',
    onVerify: props.onVerify,
    onResend: props.onResend,
    displayError: props.displayError,
    isRateLimited: props.isRateLimited,
    isLoading: props.isLoading,
    onSuccess: props.onSuccess,
    dismissRootFlowOnSuccess,
    showNextCta,
    nextCtaText: props.nextCtaText,
    onChangeChannel: props.onChangeChannel,
    sentToNewContact: props.sentToNewContact,
  };
  return <VerifyDeviceContext value={value}>{children}</VerifyDeviceContext>;
}

export function useVerifyDeviceContext(): VerifyDeviceContextValue {
  const value = use(VerifyDeviceContext);
  if (!value) throw new Error('useVerifyDeviceContext must be used within VerifyDeviceProvider');
  return value;
}
