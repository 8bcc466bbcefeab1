/*
 * Puts the modal's close button at the right edge; what closing does is left to the caller's
 * onClose.
 */
import { ModalCloseButton } from '@varantis/modal-shell';
import { cx } from '@varantis/ui/styling';
import { View } from 'react-native';

interface LoginCloseBarProps {
  className?: string;
  onClose: () => void;
}

export const LoginCloseBar = ({ className, onClose }: LoginCloseBarProps) => (
  <View className={cx('w-full flex-row justify-end', className)}>
    <ModalCloseButton onPress={onClose} />
  </View>
);
