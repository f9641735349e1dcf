import type { ComponentType } from 'react';
import { Modal, type ModalProps, Platform } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';

const Overlay = ({ children }: ModalProps) => (
  <FullWindowOverlay unstable_accessibilityContainerViewIsModal>{children}</FullWindowOverlay>
);

/**
 * What lies over the whole app, and over another such layer. An iPhone shows one modal at a time and forgets one that
 * comes while another is there or just leaving, so there it is a part of the window.
 */
export const Layer: ComponentType<ModalProps> = Platform.OS === 'ios' ? Overlay : Modal;
