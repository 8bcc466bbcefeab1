import { supportConfig } from '@varantis/core-buildtime-config';
import { openUrl, recorder, UrlBuilder } from '@varantis/platform';

/** In place of the survey vendor's SDK: a form is a page of the help site, shown over the app. */
export const FeedbackService = {
  /** At app start. */
  initialize(appId: string): void {
    recorder.record('feedback', 'initialize', { appId });
  },
  /** True when the form is open. */
  async openFeedbackForm(formId: string): Promise<boolean> {
    recorder.record('feedback', 'openForm', { formId });
    return openUrl(
      new UrlBuilder(supportConfig.helpBaseUrl).buildUrl(`feedback/${encodeURIComponent(formId)}`).toString(),
    );
  },
};
