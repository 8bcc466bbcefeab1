import type { ObservableProp } from '../../../hooks/useObservableProp';
import type { NotificationMarker } from '../Button/types';

export interface ActionButton {
  id?: string;
  icon: string;
  label?: string;
  /** What a screen reader says for a button without a label. */
  accessibilityLabel?: string;
  onPress?: () => void;
  notification?: ObservableProp<NotificationMarker | null | undefined>;
}

export interface AvatarDescriptor {
  initials?: string;
  imageUrl?: ObservableProp<string | null | undefined>;
  /** "alert" puts an alert mark on the avatar. */
  status?: ObservableProp<string | null | undefined>;
  /** The loyalty tier's colour, a token or a raw colour. */
  borderColor?: string;
  onPress?: () => void;
}
