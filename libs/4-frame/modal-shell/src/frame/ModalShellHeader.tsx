/** On the phone every modal screen draws its own header. */
export const ModalShellHeader = () => null;
