/*
 * Gathers the build-time firewall settings into one config object for the bot-control code, with
 * the single domain setting wrapped in a list.
 */
import { awsWaf } from '@varantis/core-buildtime-config';

export interface AwsWafConfig {
  /** Ends in "/challenge.js". */
  scriptUrl: string;
  domainList: string[];
  captchaScriptUrl: string;
  /** A secret of the edition: never into a log. */
  captchaApiKey: string;
  captchaEnabled: boolean;
}

export function getAwsWafConfig(): AwsWafConfig {
  const config = {
    scriptUrl: awsWaf.fetchAdapterScriptUrl,
    domainList: [awsWaf.fetchAdapterScriptDomainList],
    captchaScriptUrl: awsWaf.puzzleChallengeScriptUrl,
    captchaEnabled: awsWaf.captchaEnabled,
  };
  console.info({ LIVE_VALUES: config });
  // The key joins only here, after the log line, so the logged object doesn't hold it.
  return { ...config, captchaApiKey: awsWaf.puzzleChallengeApiKey };
}
