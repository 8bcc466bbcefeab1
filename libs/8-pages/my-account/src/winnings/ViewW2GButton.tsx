/*
 * Draws the button that fetches a W-2G form and opens it as a PDF. A press picks the prize ID or
 * the date by category, the download hook turns that into an address and tracks the progress, and
 * the button's text follows that state. A failure is reported and shown on the button, which can
 * then be pressed again.
 */
import { pathSegment } from '@varantis/core-networking';
import { Button } from '@varantis/ui/Button';
import { useState } from 'react';
import { openPdf } from '../openDocument/openPdf';
import { reportFailure } from '../service/reportFailure';
import { winningsBaseUrl } from './taxReportableWinningsApi';

/** One form for a prize of the sportsbook, and one for all casino prizes of a day. */
function openW2G(jurisdictionCode: string, { prizeId, date }: { prizeId?: string; date?: string }): Promise<void> {
  const base = winningsBaseUrl(jurisdictionCode);
  // The prize goes first: if both were given, the date would be ignored.
  if (prizeId) return openPdf(`${base}/documents/w2g/${pathSegment(prizeId)}`, prizeId);
  if (date) return openPdf(`${base}/v2/documents/aggregate/${pathSegment(date)}`, date);
  return Promise.reject(new Error('Either prizeId or date must be provided'));
}

/** One download at a time; each button has its own. */
function useDownloadW2G() {
  const [isLoading, setIsLoading] = useState(false);
  const [error, setError] = useState<string | null>(null);

  const downloadW2G = async (wanted: { prizeId?: string; date?: string; jurisdictionCode: string }) => {
    setIsLoading(true);
    // Clearing the last error lets a second try read "Loading...", because the text below puts an
    // error before loading.
    setError(null);
    try {
      await openW2G(wanted.jurisdictionCode, wanted);
    } catch (thrown) {
      // The error ends here and is not thrown on, so the line after the block also runs on failure
      // and enables the button again. It is also why the press handler can drop the promise.
      reportFailure('tax_reportable_winnings.w2g_fetch_error', thrown);
      setError(thrown instanceof Error ? thrown.message : 'Failed to download W2G');
    }
    setIsLoading(false);
  };
  return { downloadW2G, isLoading, error };
}

interface ViewW2GButtonProps {
  category: 'sports' | 'casino';
  /**
   * Needed for "sports", as the date is for "casino"; without the one that its category needs, a
   * press does nothing.
   */
  recordId?: string;
  date?: string;
  jurisdictionCode: string;
}

export function ViewW2GButton({ category, recordId, date, jurisdictionCode }: ViewW2GButtonProps) {
  const { downloadW2G, isLoading, error } = useDownloadW2G();
  const press = () => {
    if (category === 'sports' && recordId) void downloadW2G({ prizeId: recordId, jurisdictionCode });
    if (category === 'casino' && date) void downloadW2G({ date, jurisdictionCode });
  };
  const text = error ? 'Error, try again.' : isLoading ? 'Loading...' : 'View W-2 G';
  return <Button size="xs" text={text} disabled={isLoading} onPress={press} className="self-center" />;
}
