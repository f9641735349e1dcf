export interface CodeCameraProps {
  isTorchOn: boolean;
  /** Called again and again, for as long as a code is in sight. */
  onCode: (text: string) => void;
  /** There is no camera, or it may not be used. */
  onUnavailable: () => void;
}
