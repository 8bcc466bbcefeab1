import { getSettings } from '@varantis/core-buildtime-config';

/** The operator's account with its survey service: one record for every edition. */
export const feedbackSurveyConfig = {
  get appId(): string {
    return getSettings().feedbackAppId;
  },
  /** Read by nothing but a web build that loads the vendor's script. */
  get webScriptId(): string {
    return getSettings().feedbackWebScriptId;
  },
  /** The form behind every "Give feedback". */
  get passiveFeedbackFormId(): string {
    return getSettings().feedbackFormId;
  },
};
