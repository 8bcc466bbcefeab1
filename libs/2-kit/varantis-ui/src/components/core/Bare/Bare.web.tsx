import type { CSSProperties } from 'react';
import type { BareTextProps, BareViewProps } from './types';

// The web's `View` and `Text` are two components and a dozen hooks each, and a paint layer for the browser.
// These are the element alone; kit.css gives it their defaults.

export function BareView({ className = '', testID, style, ...rest }: BareViewProps) {
  'use no memo';
  return <div {...rest} className={`vui-view ${className}`} data-testid={testID} style={style as CSSProperties} />;
}

export function BareText({ className = '', testID, numberOfLines, style, children }: BareTextProps) {
  'use no memo';
  return (
    <div className={`${numberOfLines ? 'vui-line' : 'vui-text'} ${className}`} data-testid={testID} style={style}>
      {children}
    </div>
  );
}
