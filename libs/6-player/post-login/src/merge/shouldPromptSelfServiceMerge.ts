/**
 * Decides whether to look for further accounts: every condition must hold at once. Terms and
 * notice are compared strictly with false and true, so null and undefined hold nothing back.
 */
interface MergePromptInputs {
  flagEnabled: boolean;
  isAuthenticated: boolean;
  authFlowInProgress: boolean;
  /** Unknown counts as accepted. */
  acceptedLatestTerms?: boolean | null;
  /** Unknown counts as not notified. */
  mergeNotify?: boolean | null;
  promptedThisSession: boolean;
  suppress?: boolean;
}

export const shouldPromptSelfServiceMerge = (inputs: MergePromptInputs): boolean =>
  inputs.flagEnabled &&
  !inputs.suppress &&
  inputs.isAuthenticated &&
  !inputs.authFlowInProgress &&
  inputs.acceptedLatestTerms !== false &&
  inputs.mergeNotify !== true &&
  !inputs.promptedThisSession;
