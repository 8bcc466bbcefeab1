import { ACCOUNT_MODAL_HOST, type ModalShellLength, type ModalShellSize } from '../size/modalShellSizes';

interface Box {
  width: number;
  height: number;
}

const pointsOf = (length: ModalShellLength, whole: number) =>
  typeof length === 'number' ? length : (Number.parseFloat(length) / 100) * whole;

const WIDEST = Number.parseFloat(ACCOUNT_MODAL_HOST.maxWidthPercent) / 100;

/**
 * The box of a modal in a window. Its screens fill whatever they get, so a size that names no height
 * takes the most it allows.
 */
export function frameSize(size: ModalShellSize, window: Box): Box {
  if (size.fullBleed) return { width: window.width, height: window.height };
  const width = Math.min(
    pointsOf(size.width ?? '100%', window.width),
    size.maxWidth ?? Infinity,
    window.width * WIDEST,
  );
  const wanted = pointsOf(size.height ?? size.maxHeight ?? '100%', window.height);
  const height = Math.min(
    Math.max(wanted, size.minHeight ?? 0),
    size.maxHeight ?? Infinity,
    window.height - ACCOUNT_MODAL_HOST.maxHeightGutter,
  );
  return { width, height };
}
