import { createContext, use, useState, type ReactNode } from 'react';

export type ContactType = 'phone' | 'email';

interface ForgotPasswordState {
  /** The contact that the code went to: ten digits, or an e-mail address. */
  phoneDigits: string;
  contactType: ContactType;
  /** The challenge of the code that was sent last. */
  mfaId: string;
  mfaVerified: boolean;
  /** The service said that the new password is saved. Without its answer, only a login can tell. */
  isConfirmed: boolean;
}

interface ForgotPasswordContextValue extends ForgotPasswordState {
  /** Also forgets the challenge of the contact before: store the contact first, its challenge second. */
  setPhoneDigits: (contact: string) => void;
  setContactType: (type: ContactType) => void;
  setMfaId: (mfaId: string) => void;
  setMfaVerified: (verified: boolean) => void;
  setIsConfirmed: (isConfirmed: boolean) => void;
  resetFlow: () => void;
}

const initialState: ForgotPasswordState = {
  phoneDigits: '',
  contactType: 'phone',
  mfaId: '',
  mfaVerified: false,
  isConfirmed: false,
};

const ForgotPasswordContext = createContext<ForgotPasswordContextValue | null>(null);

/** The flow's memory. It lives as long as the flow's layout. */
export function ForgotPasswordProvider({ children }: { children?: ReactNode }) {
  const [state, setState] = useState(initialState);
  const set = (change: Partial<ForgotPasswordState>) => setState((held) => ({ ...held, ...change }));
  const value: ForgotPasswordContextValue = {
    ...state,
    setPhoneDigits: (phoneDigits) => set({ phoneDigits, mfaId: '', mfaVerified: false }),
    setContactType: (contactType) => set({ contactType }),
    setMfaId: (mfaId) => set({ mfaId }),
    setMfaVerified: (mfaVerified) => set({ mfaVerified }),
    setIsConfirmed: (isConfirmed) => set({ isConfirmed }),
    resetFlow: () => setState(initialState),
  };
  return <ForgotPasswordContext value={value}>{children}</ForgotPasswordContext>;
}

export function useForgotPasswordContext(): ForgotPasswordContextValue {
  const value = use(ForgotPasswordContext);
  if (!value) throw new Error('useForgotPasswordContext must be used within ForgotPasswordProvider');
  return value;
}
