import { Fragment } from 'react';
import { View } from 'react-native';
import { Body } from '../Typography/Typography';
import type { LinkOpener } from '../Link/openLink';
import type { Run } from './disclaimerLines';
import { InlineText, LinkText } from './LinkText';

/** One small paragraph of lines of runs. */
export const DisclaimerText = ({ lines, onLinkPress }: { lines: Run[][]; onLinkPress?: LinkOpener }) => (
  <View className="vui__disclaimer w-full">
    <Body size="xs" color="fg-moderate">
      {lines.map((line, index) => (
        <Fragment key={index}>
          {index > 0 && <InlineText text={'\n'} />}
          {line.map((run, at) =>
            typeof run === 'string' ? (
              <InlineText key={at} text={run} />
            ) : (
              <LinkText key={at} {...run} onPress={onLinkPress} />
            ),
          )}
        </Fragment>
      ))}
    </Body>
  </View>
);
