/** The phone's gestures cancel the press under a drag by themselves. */
export function swallowClick() {}
