import { observable, useValue } from '@varantis/state';
import { use, useEffect } from 'react';
import { View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

import { LAYER_Z_INDEX } from '../Layer/layerOrder';
import { OverPage } from '../Layer/OverPage';
import { Body } from '../Typography';

const SHOWN_MS = 3500;

const toast$ = observable<{ text: string; serial: number } | null>(null);
let serial = 0;

/** Tells the player something in passing. What they must not miss goes into a banner or a dialog. */
export function showToast(text: string): void {
  // So that a repeated text shows for its whole time again.
  serial += 1;
  toast$.set({ text, serial });
}

/** Mounted once, above every screen. */
export function ToastHost() {
  const toast = useValue(toast$);
  const bottom = use(SafeAreaInsetsContext)?.bottom ?? 0;

  useEffect(() => {
    if (!toast) return undefined;
    const timer = setTimeout(() => toast$.set(null), SHOWN_MS);
    return () => clearTimeout(timer);
  }, [toast]);

  return (
    <OverPage zIndex={LAYER_Z_INDEX.message}>
      {/* It stays mounted: a screen reader only reads what changes inside a region that it knows. */}
      <View
        role="status"
        accessibilityLiveRegion="polite"
        pointerEvents="none"
        className="absolute left-4 right-4 items-center"
        style={{ bottom: bottom + 96, zIndex: 10_000 }}
      >
        {toast ? (
          <View className="max-w-[480px] rounded-full bg-fg-default px-md py-xs shadow-lg">
            <Body size="sm" color="fg-inverse" className="text-center">
              {toast.text}
            </Body>
          </View>
        ) : null}
      </View>
    </OverPage>
  );
}
