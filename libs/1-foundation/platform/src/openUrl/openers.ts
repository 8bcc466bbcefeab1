import * as WebBrowser from 'expo-web-browser';
import { Linking } from 'react-native';

/** `isForBrowser`: a browser is named, since the system hands links of our own site back to this app. */
export async function openInApp(url: string, isForBrowser = false): Promise<void> {
  const found = isForBrowser
    ? await WebBrowser.getCustomTabsSupportingBrowsersAsync().catch(() => undefined)
    : undefined;
  const browserPackage = found?.preferredBrowserPackage ?? found?.browserPackages[0];
  await WebBrowser.openBrowserAsync(url, { browserPackage });
}

export const canOpenBySystem = (url: string): Promise<boolean> => Linking.canOpenURL(url);

export async function openBySystem(url: string): Promise<void> {
  await Linking.openURL(url);
}
