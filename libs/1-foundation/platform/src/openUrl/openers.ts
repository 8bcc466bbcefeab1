import * as WebBrowser from 'expo-web-browser';
import { Linking } from 'react-native';

export async function openInApp(url: string): Promise<void> {
  await WebBrowser.openBrowserAsync(url);
}

export const canOpenBySystem = (url: string): Promise<boolean> => Linking.canOpenURL(url);

export async function openBySystem(url: string): Promise<void> {
  await Linking.openURL(url);
}
