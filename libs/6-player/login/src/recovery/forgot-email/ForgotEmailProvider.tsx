import { createContext, use, useState, type ReactNode } from 'react';

interface ForgotEmailState {
  phoneDigits: string;
  /** The challenge of the code that was sent last. */
  mfaId: string;
  mfaVerified: boolean;
  recoveredEmail: string | null;
}

interface ForgotEmailContextValue extends ForgotEmailState {
  /** Also forgets the challenge of the number before: store the number first, its challenge second. */
  setPhoneDigits: (digits: string) => void;
  setMfaId: (mfaId: string) => void;
  setMfaVerified: (verified: boolean) => void;
  setRecoveredEmail: (email: string | null) => void;
  resetFlow: () => void;
}

const initialState: ForgotEmailState = { phoneDigits: '', mfaId: '', mfaVerified: false, recoveredEmail: null };

const ForgotEmailContext = createContext<ForgotEmailContextValue | null>(null);

/** The flow's memory. It lives as long as the flow's layout. */
export function ForgotEmailProvider({ children }: { children?: ReactNode }) {
  const [state, setState] = useState(initialState);
  const set = (change: Partial<ForgotEmailState>) => setState((held) => ({ ...held, ...change }));
  const value: ForgotEmailContextValue = {
    ...state,
    setPhoneDigits: (phoneDigits) => set({ ...initialState, phoneDigits }),
    setMfaId: (mfaId) => set({ mfaId }),
    setMfaVerified: (mfaVerified) => set({ mfaVerified }),
    setRecoveredEmail: (recoveredEmail) => set({ recoveredEmail }),
    resetFlow: () => setState(initialState),
  };
  return <ForgotEmailContext value={value}>{children}</ForgotEmailContext>;
}

export function useForgotEmailContext(): ForgotEmailContextValue {
  const value = use(ForgotEmailContext);
  if (!value) throw new Error('useForgotEmailContext must be used within ForgotEmailProvider');
  return value;
}
