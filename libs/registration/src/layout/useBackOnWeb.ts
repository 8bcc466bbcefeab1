/** On a phone the system's "back" reaches an overlay by itself. */
export function useBackOnWeb(_isOpen: boolean, _onBack?: () => void): void {}
