/*
 * Sets the look of the jurisdiction's responsible gaming disclaimer for the foot of a forced
 * logout notice.
 */
import { getRgEntry } from '../rgText/getRgEntry';
import { RgDisclaimerText } from '../rgText/RgDisclaimerText';

export const RgDisclaimerFooter = ({ jurisdictionCode }: { jurisdictionCode?: string | null }) => (
  <RgDisclaimerText
    entry={getRgEntry(jurisdictionCode)}
    className="text-center text-fg-moderate"
    linkClassName="body-xs-bold text-fg-primary underline"
  />
);
