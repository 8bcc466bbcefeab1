/*
 * Shows the Tennessee helpline's logo, linked to its phone entry unless the caller supplies a
 * press handler.
 */
import { Image, type ImageSourcePropType } from 'react-native';
import { FOOTER_HELPLINES } from '../Disclaimer/helplines';
import { linkProps } from '../Link/linkProps';
import { Pressable } from '../Pressable/Pressable';

/**
 * The bundler resolves this path at build time, so it must stay a literal string.
 */
const picture = require('./tn-redline-logo.png') as ImageSourcePropType;

/** The Tennessee helpline: its logo dials it. */
const TN_REDLINE = FOOTER_HELPLINES.tn.phone;

/**
 * A given onPress is spread last and so replaces the one from linkProps; the event's default
 * action is cancelled first, where the event has one.
 */
const TNRedlineLogo = ({ onPress }: { onPress?: () => void }) => (
  <Pressable
    aria-label="Tennessee REDLINE Problem Gambling Helpline"
    {...linkProps(TN_REDLINE)}
    {...(onPress && { onPress: (event) => (event?.preventDefault?.(), onPress()) })}
  >
    <Image source={picture} style={{ width: 45, height: 45 }} resizeMode="contain" />
  </Pressable>
);

export default TNRedlineLogo;
