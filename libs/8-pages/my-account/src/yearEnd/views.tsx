/*
 * Draws the screens of a player's year-end summary, one for each stage: asking for it, request
 * received, in progress, ready, delayed, and a general failure. YearEndPage lays them out and its
 * button carries the screen's main action, while the choice of the screen is left to the caller.
 * Year, state name and report come in as props, and presses mostly go back through callbacks. Only
 * the completed view keeps state, since it fetches and opens the PDF itself.
 */
import { useAuthState } from '@varantis/core-auth';
import { formatDollarDisplay, isCanadianRegion, useCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { Icon } from '@varantis/ui/Icon';
import { Link } from '@varantis/ui/Link';
import { Body } from '@varantis/ui/Typography';
import { useState } from 'react';
import { View } from 'react-native';
import { CustomerServiceLink, Lead, Paragraph, RequestedOn, Strong, Title, YearEndPage } from './YearEndPage';
import { fetchYearEndSummaryPdf, type YearEndSummaryReport } from './yearEndSummaryApi';

interface YearProps {
  year: number;
  /** For whose accounts it is. */
  stateName: string;
}

/**
 * Shared by the first request and the resubmission: the caller sends the request and says through
 * isRequesting how long the button stays pending.
 */
interface RequestProps {
  onRequest: () => void;
  isRequesting: boolean;
}

const RingedCheckMark = () => (
  <View className="size-20 items-center justify-center rounded-full border-[6px] border-fg-primary">
    <Icon name="ui_checkmark" size="3xl" color="fg-primary" decorative />
  </View>
);

/**
 * One text for the submitted and the in-progress view, so both promise the same 72 hours. The
 * request view words that term by itself and has to be changed along with this.
 */
const EmailNotice = () => (
  <Paragraph>
    You will receive an email message within <Strong>72 hours</Strong> when the document is ready to be downloaded here.
  </Paragraph>
);

interface RequestDocumentProps extends YearProps, RequestProps {
  /** Of the summaries that can be had here. */
  oldestYear: number;
}

export function RequestDocumentView(props: RequestDocumentProps) {
  const { year, oldestYear, stateName, onRequest, isRequesting } = props;
  // Follows the jurisdiction the app is in now, not stateName. The copy forms the plural with a
  // plain "s", so both words must allow that: "states", "provinces".
  const region = isCanadianRegion(useCurrentJurisdiction().jurisdictionCode) ? 'province' : 'state';
  return (
    <YearEndPage
      button={{ text: 'Request Year-End Summary', status: isRequesting ? 'pending' : null, onPress: onRequest }}
    >
      <Title>{`${year} Year-End Summary for ${stateName} is available!`}</Title>
      <Paragraph>
        {`If you need a document for years prior to ${oldestYear}, please contact `}
        <CustomerServiceLink />
      </Paragraph>
      <Paragraph>
        Your Year-End Summary includes total deposits, withdrawals, the amount you wagered, and your net total wins or
        losses for the previous tax year. The summary will cover both Sportsbook and Casino amounts (where applicable).
      </Paragraph>
      <Paragraph>
        {`If you have wagered in multiple ${region}s, please submit a separate request for each ${region} (you will need to switch ${region}s in the app).`}
      </Paragraph>
      <Paragraph>
        <Strong>Within 72 hours of your request,</Strong> you will be notified via email that the PDF document is
        available to view and download. You can also check back here to see the status.
      </Paragraph>
    </YearEndPage>
  );
}

/**
 * Takes no report, unlike the in-progress view, so it can be shown right after the request went
 * in, without a date.
 */
export const RequestSubmittedView = ({ year, stateName, onClose }: YearProps & { onClose: () => void }) => (
  <YearEndPage button={{ text: 'Done', onPress: onClose }}>
    <RingedCheckMark />
    <Title>REQUEST RECEIVED!</Title>
    <Lead>{`${year} Year-End Summary for ${stateName}`}</Lead>
    <Paragraph>
      <Strong>You have successfully submitted your request.</Strong>
    </Paragraph>
    <EmailNotice />
  </YearEndPage>
);

interface ReportProps extends YearProps {
  report: YearEndSummaryReport;
}

export const DocumentInProgressView = ({ year, stateName, report, onClose }: ReportProps & { onClose: () => void }) => (
  <YearEndPage button={{ text: 'Done', onPress: onClose }}>
    <View className="size-20 items-center justify-center rounded-full bg-status-informational">
      <Icon name="ui_clock" size="3xl" color="fg-inverse" decorative />
    </View>
    <Title color="status-informational">IN PROGRESS</Title>
    <RequestedOn date={report.requestedAt} />
    <Lead>{`Your ${year} Year-End Summary for ${stateName} is currently in progress.`}</Lead>
    <EmailNotice />
  </YearEndPage>
);

/**
 * Label and statement field of each total, in the order shown; cells are half the width, so they
 * stand two to a row. `as const` keeps the field names literal, which lets them index the
 * statement under type checking.
 */
const TOTALS = [
  ['DEPOSITS:', 'amount_deposited'],
  ['WITHDRAWALS:', 'amount_withdrawn'],
  ['WAGERS:', 'amount_wagered'],
  ['WIN/LOSS:', 'amount_won'],
] as const;

/**
 * Shows the totals straight from the report and fetches the PDF only on a press. Amounts are in
 * cents: 0 reads $0.00 and 1250 reads $12.50, while a null or absent amount, or an absent
 * statement, formats to nothing and `||` puts a dash there.
 */
export function DocumentCompletedView({ year, stateName, report }: ReportProps) {
  const { user } = useAuthState();
  const { jurisdictionCode } = useCurrentJurisdiction();
  // Every try passes through 'opening', which also takes away the message of an earlier failure.
  const [state, setState] = useState<'unopened' | 'opening' | 'opened' | 'failed'>('unopened');
  // Once it has been open, the button keeps its mark.
  const [wasOpened, setWasOpened] = useState(false);
  // Can be null even for a completed report, because the schema turns an unreadable id into null.
  // The totals are still shown then, with the button disabled.
  const documentId = report.win_loss_id;

  const handleViewDocument = async () => {
    // Both values are parts of the document's address, and the check narrows them to strings for
    // the call below.
    if (!documentId || !jurisdictionCode) return;
    setState('opening');
    try {
      // Awaited inside the try, so that a rejection reaches the catch and shows the message
      // instead of going unhandled.
      await fetchYearEndSummaryPdf(jurisdictionCode, user?.id ?? '', documentId);
      setState('opened');
      // Kept apart from state, which moves on with the next press: after one success and one
      // failure state is 'failed' but this is still true, so the check mark and the message appear
      // together.
      setWasOpened(true);
    } catch {
      setState('failed');
    }
  };

  return (
    <YearEndPage
      button={{
        text: 'View Document (PDF)',
        disabled: !documentId,
        status: state === 'opening' ? 'pending' : null,
        leftIcon: wasOpened ? { name: 'icon_ui_checkmark_circle', color: 'fg-inverse' } : undefined,
        onPress: () => void handleViewDocument(),
      }}
    >
      <RingedCheckMark />
      <Title>DOCUMENT IS READY!</Title>
      <RequestedOn date={report.requestedAt} />
      <Lead>{`Your ${year} Year-End Summary for ${stateName} is ready!`}</Lead>
      <View className="h-px w-full bg-fg-minimal" />
      <View className="w-full flex-row flex-wrap gap-y-md">
        {TOTALS.map(([label, field]) => (
          <View key={field} accessible className="w-1/2 items-center gap-2xs">
            <Body size="sm-bold">{label}</Body>
            <Body size="lg">{formatDollarDisplay(report.statement?.[field]) || '–'}</Body>
          </View>
        ))}
      </View>
      {state === 'failed' && (
        <Body color="status-negative" role="alert">
          We were not able to open your report
        </Body>
      )}
    </YearEndPage>
  );
}

/**
 * The request props are gathered by the rest pattern, so a resubmission works like a first
 * request: onRequest starts it and isRequesting holds the button pending.
 */
export const DocumentErroredView = ({ year, stateName, report, ...request }: ReportProps & RequestProps) => (
  <YearEndPage
    button={{
      text: 'Resubmit Request',
      status: request.isRequesting ? 'pending' : null,
      onPress: request.onRequest,
    }}
  >
    <Icon name="icon_ui_warning" size={64} color="status-alert" decorative />
    <Title>DOCUMENT DELAYED</Title>
    <RequestedOn date={report.requestedAt} />
    <Lead>
      {`Your ${year} Year-End Summary for ${stateName} is taking longer than expected. We apologize for the delay. Please resubmit the request.`}
    </Lead>
    <Paragraph>
      If you continue to experience delay, please contact <CustomerServiceLink /> for additional assistance.
    </Paragraph>
  </YearEndPage>
);

/**
 * Needs neither year nor report, so it can be shown when nothing could be loaded.
 */
export const SomethingWentWrongView = ({ onClose }: { onClose: () => void }) => (
  <YearEndPage button={{ text: 'Close', onPress: onClose }}>
    <Title>Something Went Wrong</Title>
    <Paragraph>
      If you continue to experience issues, please contact <CustomerServiceLink /> for additional assistance.
    </Paragraph>
  </YearEndPage>
);

/** The forms that the tax authority gets are other papers. */
export const TaxReportableWinningsPrompt = ({ onNavigate }: { onNavigate: () => void }) => (
  <View className="items-center border-t border-fg-minimal pt-md">
    <Body size="md-bold" className="text-center">
      Looking for official tax forms reported to the IRS?
    </Body>
    <Link size="md" color="fg-primary" onPress={onNavigate}>
      Go to Tax Reportable Winnings
    </Link>
  </View>
);
