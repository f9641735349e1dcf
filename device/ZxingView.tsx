import QRCode from 'react-native-qrcode-svg';

/** A QR code. A good tenth of it may be hidden. */
export const ZxingView = ({ text, size }: { text: string; size: number }) => (
  <QRCode value={text} size={size} ecl="M" />
);
