/*
 * Starts monitoring with callbacks that collect actions and errors in one list for tests; the
 * other callbacks do nothing.
 */
import { monitoring } from '@varantis/core-monitoring';

interface Report {
  metric: string;
  [attribute: string]: unknown;
}

/** What monitoring was told, oldest first, with the context read back from its text. */
export function watchMonitoring(): Report[] {
  const reports: Report[] = [];
  const take = (attributes: Record<string, unknown>) => {
    const { context, ...rest } = attributes;
    // Context arrives as JSON text, and its keys win over attributes of the same name: metric "m"
    // with context {"path":"/a"} is kept as { metric: "m", path: "/a" }.
    reports.push({ ...(rest as Report), ...(context ? (JSON.parse(String(context)) as object) : {}) });
  };
  const nothing = () => {};
  monitoring.init({
    onInit: nothing,
    onSetSessionAttribute: nothing,
    onRemoveSessionAttribute: nothing,
    onRecordBreadCrumb: nothing,
    onCaptureAction: (_domain, attributes) => take(attributes),
    onCaptureError: (error, attributes) => take({ ...attributes, error: error.message }),
  });
  // The list is live: later reports appear in it too.
  return reports;
}
