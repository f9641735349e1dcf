import QRCode from 'react-native-qrcode-svg';

interface Props {
  text: string;
  size: number;
  /** Whether a wide label lies over the middle: then a fifth of the code may be hidden, else a tenth. */
  isCovered?: boolean;
}

export const ZxingView = ({ text, size, isCovered = false }: Props) => (
  <QRCode value={text} size={size} ecl={isCovered ? 'Q' : 'M'} />
);
