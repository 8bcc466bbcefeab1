/*
 * Hosts the help screen in a stack of its own and has the modal shell present it as a sheet with
 * transparent content.
 */
import { useModalShellScreen } from '@varantis/modal-shell';
import { Stack, useNavigation } from 'expo-router';
import { useLayoutEffect } from 'react';
import { sheetOptions, sheetScreenOptions } from './sheetOptions';

export function NeedHelpLayout() {
  useModalShellScreen({ size: 'sheet', transparentContent: true });
  const navigation = useNavigation();
  // Set on the navigator around this layout, so they shape the whole route, while
  // `sheetScreenOptions` apply to the screens inside.
  useLayoutEffect(() => navigation.setOptions(sheetOptions as object), [navigation]);
  return (
    <Stack initialRouteName="index" screenOptions={sheetScreenOptions}>
      <Stack.Screen name="index" />
    </Stack>
  );
}
