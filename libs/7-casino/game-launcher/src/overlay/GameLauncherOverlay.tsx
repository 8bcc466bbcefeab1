import { reportError } from '@varantis/casino-bridge/runner';
import { useValue } from '@varantis/state';
import { useEffect, useState } from 'react';

import { GuardNotices } from '../guard/GuardNotices';
import { createLauncher, type GameLauncherConfig, type LauncherLayout } from './createLauncher';
import { type LauncherEntry, registerGameLauncher, unregisterGameLauncher } from './registry';

interface GameLauncherOverlayProps {
  target: string;
  configuration: GameLauncherConfig;
  layout: LauncherLayout;
  /** A launch has begun, and its page is to open. */
  onPreparing?: () => void;
}

function Launcher({ entry, ...props }: Omit<GameLauncherOverlayProps, 'configuration'> & { entry: LauncherEntry }) {
  const { target, layout, onPreparing } = props;
  const phase = useValue(entry.guardStore$.phase);
  useEffect(() => {
    if (phase === 'preparing') onPreparing?.();
  }, [phase, onPreparing]);
  return (
    <>
      <GuardNotices guard$={entry.guardStore$} target={target} />
      {layout === 'inline' && <entry.Renderer />}
    </>
  );
}

/** Runs the launcher of one target for as long as it is mounted. A change of configuration needs a new key. */
export function GameLauncherOverlay({ configuration, ...props }: GameLauncherOverlayProps) {
  const [entry, setEntry] = useState<LauncherEntry>();
  const { target, layout } = props;
  const [initial] = useState(configuration);
  useEffect(() => {
    try {
      const created = createLauncher(target, initial, layout);
      registerGameLauncher(target, created);
      setEntry(created);
    } catch (error) {
      // A wrong setting costs the casino's games, and not the page around them.
      reportError(error, 'launcher.initialization_error');
    }
    return () => unregisterGameLauncher(target);
  }, [target, initial, layout]);
  return entry ? <Launcher entry={entry} {...props} /> : null;
}
