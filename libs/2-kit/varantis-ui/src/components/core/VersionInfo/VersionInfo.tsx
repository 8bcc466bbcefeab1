/*
 * Draws the app's version and build as one small line.
 */
import { View } from 'react-native';
import { Body } from '../Typography/Typography';

/**
 * Without props it reads "v0.0.0 (0)"; an empty build number drops the brackets.
 */
export const VersionInfo = ({ version = '0.0.0', buildNumber = '0' }: { version?: string; buildNumber?: string }) => (
  <View className="mt-md">
    <Body size="xs" color="fg-default">
      {`v${version}${buildNumber ? ` (${buildNumber})` : ''}`}
    </Body>
  </View>
);
