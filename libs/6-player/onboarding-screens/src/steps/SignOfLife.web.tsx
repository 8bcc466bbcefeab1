const DOT = 'size-3 rounded-full bg-white opacity-0 animate-vui-dot';

/**
 * Left to the style sheet, wait included. It shows when the browser is busiest, and a change of state here
 * would make React begin the page behind the splash anew.
 */
export function SignOfLife({ afterMs }: { afterMs: number }) {
  return (
    <div role="progressbar" aria-label="Loading content" className="flex gap-1">
      {[0, 250, 500].map((lagMs) => (
        <div key={lagMs} className={DOT} style={{ animationDelay: `${afterMs + lagMs}ms` }} />
      ))}
    </div>
  );
}
