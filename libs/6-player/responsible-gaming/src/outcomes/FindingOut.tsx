import { Callout } from '@varantis/ui/Callout';

interface FindingOutProps {
  /** "your account is closed" */
  what: string;
  /** It takes longer than makes sense. */
  isOverdue: boolean;
  /** What to check then, and where. */
  advice: string;
}

/** In place of a control whose last press has no outcome yet. */
export const FindingOut = ({ what, isOverdue, advice }: FindingOutProps) => (
  <Callout
    announce
    className="mb-md"
    status={isOverdue ? 'alert' : 'info'}
    title={isOverdue ? `We can’t tell yet whether ${what}` : `We’re finding out whether ${what}`}
    description={isOverdue ? advice : 'The connection was lost. This may take a minute, and you can leave this page.'}
    showPrimaryCta={false}
    showSecondaryCta={false}
  />
);
