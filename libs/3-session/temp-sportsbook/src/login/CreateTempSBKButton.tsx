/*
 * Opens the creation dialog through the shared visibility flag, without rendering the dialog or
 * knowing its parent.
 */
import { Button } from '@varantis/ui/Button';
import { setTempSbkModalVisible } from '../modal/modalVisible';

export const CreateTempSBKButton = () => (
  <Button
    type="minimal"
    size="sm"
    text="Create TempSBK"
    className="self-center"
    onPress={() => setTempSbkModalVisible(true)}
  />
);
