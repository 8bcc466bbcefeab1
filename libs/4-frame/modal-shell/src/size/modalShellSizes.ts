/** Points, or a share of what surrounds the modal. */
export type ModalShellLength = number | `${number}%`;

export interface ModalShellSize {
  width?: ModalShellLength;
  maxWidth?: number;
  height?: ModalShellLength;
  minHeight?: number;
  maxHeight?: number;
  /** The whole window, in place of any bounds. */
  fullBleed?: boolean;
}

export const MODAL_SHELL_SIZES = {
  dialog: { width: '100%', maxWidth: 420, minHeight: 280, maxHeight: 520 },
  sheet: { width: '100%', maxWidth: 480, height: '50%', minHeight: 320, maxHeight: 520 },
  login: { width: '100%', maxWidth: 480, minHeight: 420, maxHeight: 640 },
  flow: { width: 500, maxWidth: 500, minHeight: 560, maxHeight: 800 },
  account: { width: 500, maxWidth: 500, height: '92%', minHeight: 560, maxHeight: 800 },
  fullscreen: { fullBleed: true },
} as const satisfies Record<string, ModalShellSize>;

export type ModalShellSizePreset = keyof typeof MODAL_SHELL_SIZES;

/** The box in which a desktop page shows the account modal. */
export const ACCOUNT_MODAL_HOST = {
  width: MODAL_SHELL_SIZES.account.maxWidth,
  maxWidthPercent: '95%',
  minHeight: MODAL_SHELL_SIZES.account.minHeight,
  maxHeightGutter: 40,
} as const;

export const isModalShellSizePreset = (value: unknown): value is ModalShellSizePreset =>
  typeof value === 'string' && Object.hasOwn(MODAL_SHELL_SIZES, value);

/** A preset's record is copied, so that nobody changes the preset through it; a record comes back itself. */
export function resolveModalShellSize(size: ModalShellSizePreset | ModalShellSize): ModalShellSize {
  if (typeof size !== 'string') return size;
  return isModalShellSizePreset(size) ? { ...MODAL_SHELL_SIZES[size] } : {};
}

const FIELDS = ['width', 'height', 'minHeight', 'maxWidth', 'maxHeight', 'fullBleed'] as const;

export const modalShellSizesEqual = (one: ModalShellSize, other: ModalShellSize): boolean =>
  FIELDS.every((field) => one[field] === other[field]);
