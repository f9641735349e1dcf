import { useLayoutEffect } from 'react';
import { Keyboard, Modal, type ModalProps, Platform } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';

/** Whether a layer stays above the system's own sheets too, and takes their touches. */
export const coversSystemSheets = Platform.OS === 'ios';

/**
 * What lies over the whole app, and over another such layer. An iPhone shows one modal at a time and forgets one that
 * comes while another is there or just leaving, so there it is a part of the window.
 */
export function Layer(props: ModalProps) {
  // The keyboard would hide it, and cost the first tap. This is before a field of its own can have the focus.
  useLayoutEffect(() => Keyboard.dismiss(), []);
  return coversSystemSheets ? (
    <FullWindowOverlay unstable_accessibilityContainerViewIsModal>{props.children}</FullWindowOverlay>
  ) : (
    <Modal {...props} />
  );
}
