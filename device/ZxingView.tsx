import type { ImageSourcePropType } from 'react-native';
import QRCode from 'react-native-qrcode-svg';

interface Props {
  text: string;
  size: number;
  /** A picture for its centre. The code can be read in spite of it. */
  logo?: ImageSourcePropType;
}

/** A QR code. */
export const ZxingView = ({ text, size, logo }: Props) => (
  <QRCode value={text} size={size} ecl="M" logo={logo} logoSize={55} />
);
