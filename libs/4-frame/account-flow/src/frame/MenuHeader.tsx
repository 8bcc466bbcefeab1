import { ModalContentHeader } from '@varantis/modal-shell';

interface MenuHeaderProps {
  title: string;
  showBackButton?: boolean;
  onBack?: () => void;
  /** Without it there is no close control. */
  onClose?: () => void;
  className?: string;
}

/** The header of the account menu's screens. */
export const MenuHeader = (props: MenuHeaderProps) => (
  <ModalContentHeader {...props} showCloseButton={Boolean(props.onClose)} />
);
