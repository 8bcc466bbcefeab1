import { useQuery } from '@tanstack/react-query';
import { trackYearEndSummaryDocumentState } from '@varantis/account-flow/analytics';
import type { AccountViewProps } from '@varantis/account-flow/menu';
import { ViewLoading } from '@varantis/account-flow/views';
import { useUser } from '@varantis/core-auth';
import { isCanadianRegion, useCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { platformNow, playerScope } from '@varantis/platform';
import { getYearIn } from '@varantis/responsible-gaming/footers/session';
import { Link } from '@varantis/ui/Link';
import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { reportAndRethrow, reportFailure } from '../service/reportFailure';
import {
  DocumentCompletedView,
  DocumentErroredView,
  DocumentInProgressView,
  RequestDocumentView,
  RequestSubmittedView,
  SomethingWentWrongView,
  TaxReportableWinningsPrompt,
} from './views';
import { fetchYearEndSummaryStatus, requestYearEndSummary } from './yearEndSummaryApi';

const KEY = ['year-end-summary'];
playerScope.register({ name: 'year-end summary', keys: [KEY] });

function useReport(year: number) {
  const playerId = useUser().user?.id ?? '';
  const { jurisdictionCode } = useCurrentJurisdiction();
  return useQuery({
    queryKey: [...KEY, jurisdictionCode, playerId, year],
    queryFn: () =>
      fetchYearEndSummaryStatus(jurisdictionCode ?? '', playerId, String(year)).catch(
        reportAndRethrow('year_end_summary.fetch_error'),
      ),
    enabled: Boolean(jurisdictionCode && playerId),
    staleTime: 0,
    gcTime: 0,
    retry: false,
  });
}

type Submission = 'none' | 'running' | 'done' | 'failed';

/** The statement of the last tax year: asked for once, prepared by the platform, and then there to be opened. */
export function YearEndSummaryView({ navigationContext }: AccountViewProps) {
  const playerId = useUser().user?.id ?? '';
  const { jurisdictionCode, jurisdictionDisplay } = useCurrentJurisdiction();
  // The last one that is over where the player plays, wherever the device is.
  const [lastYear] = useState(() => getYearIn(jurisdictionCode ?? '', platformNow()) - 1);
  const [year, setYear] = useState(lastYear);
  const [submission, setSubmission] = useState<Submission>('none');
  const isSubmitting = useRef(false);
  const { data: report, isPending } = useReport(year);
  // Whoever asked in December looks for it in January, when the next year's is on offer.
  const { data: earlier } = useReport(lastYear - 1);
  const hasEarlier = Boolean(earlier && earlier.status !== 'not_requested');

  const status = report?.status;
  useEffect(() => {
    if (status) trackYearEndSummaryDocumentState(status, { year });
  }, [status, year]);

  const submit = async () => {
    // Two quick presses come before the button is drawn as busy.
    if (isSubmitting.current || !jurisdictionCode) return;
    isSubmitting.current = true;
    setSubmission('running');
    try {
      await requestYearEndSummary(jurisdictionCode, playerId, year);
      setSubmission('done');
    } catch (thrown) {
      reportFailure('year_end_summary.request_error', thrown);
      setSubmission('failed');
    }
    isSubmitting.current = false;
  };

  const onClose = () => navigationContext?.navigateBack();
  const about = { year, stateName: jurisdictionDisplay ?? '' };
  const request = { onRequest: () => void submit(), isRequesting: submission === 'running' };

  const view = () => {
    // A later reading that fails, as on the way back from the document's viewer, takes nothing away.
    if (!report || submission === 'failed') return <SomethingWentWrongView onClose={onClose} />;
    if (submission === 'done') return <RequestSubmittedView {...about} onClose={onClose} />;
    switch (report.status) {
      case 'not_requested':
        return <RequestDocumentView {...about} {...request} oldestYear={hasEarlier ? lastYear - 1 : year} />;
      case 'in_progress':
        return <DocumentInProgressView {...about} report={report} onClose={onClose} />;
      case 'completed':
        return <DocumentCompletedView key={year} {...about} report={report} />;
      case 'errored':
        return <DocumentErroredView {...about} report={report} {...request} />;
    }
  };
  if (isPending) return <ViewLoading />;
  return (
    <View className="flex-1">
      {/* On top, where it moves no button when it comes late. */}
      {hasEarlier && year === lastYear && (submission === 'none' || submission === 'running') && (
        <Link
          size="md"
          color="fg-primary"
          className="self-center"
          onPress={() => {
            // What is on its way is told of under the year that it is for.
            if (!isSubmitting.current) setYear(lastYear - 1);
          }}
        >
          {`Go to your ${lastYear - 1} Year-End Summary`}
        </Link>
      )}
      {view()}
      {report && !isCanadianRegion(jurisdictionCode) && (
        <TaxReportableWinningsPrompt onNavigate={() => navigationContext?.navigateTo('tax-winnings')} />
      )}
    </View>
  );
}
