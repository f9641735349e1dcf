import { useEffect, useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { WalletScanner } from '@/Component/Controller/CustomQRScan/WalletScanner';
import { useMoves } from '@/core/navigation';
import type { ParamsOf } from '@/core/routes';
import { isNfcSupported } from '@/device/scanning/nfc';
import { strings, type TextKey } from '@/strings';
import { FieldFrame } from '@/widgets/fields/FieldFrame';
import { Icon } from '@/widgets/look/icons';
import { SendMoneystyles as styles } from '@/widgets/look/sheets';
import { styles as shared } from '@/widgets/look/styles';
import type { WalletQrPayload } from '@/widgets/qr/walletQr';
import { Screen } from '@/widgets/Screen';
import { type Label, labelText } from '@/widgets/text';

interface Link {
  label: TextKey;
  onPress: () => void;
}

interface CardOffer extends ParamsOf<'TapNFCForTransaction'> {
  label: TextKey;
  /** The word between the two ways that a phone without NFC has. */
  or?: TextKey;
}

interface Props {
  title: TextKey;
  /** It looks like a field for a number, and leads to the form that has one. */
  entry: Link;
  card: Omit<CardOffer, 'header'>;
  scanTitle: Label;
  onWallet: (wallet: WalletQrPayload) => void;
  links: readonly (Link | false)[];
}

/** Where sending and getting money begin: type a number, tap a card, scan a code, or follow a link. */
export const ScanHub = ({ title, entry, card, scanTitle, onWallet, links }: Props) => (
  <Screen title={title} scroll={false}>
    <View style={shared.form}>
      <FieldFrame title={entry.label} isFilled={false} right={{ icon: 'ic_contact_phone_24px' }}>
        <Pressable
          role="button"
          aria-label={strings(entry.label)}
          onPress={entry.onPress}
          style={StyleSheet.absoluteFill}
        />
      </FieldFrame>
      <CardButton header={title} {...card} />
    </View>
    <View style={styles.scanQRcodeText}>
      <Text style={styles.scanQRcodeTextSize}>{labelText(scanTitle)}</Text>
    </View>
    <WalletScanner onWallet={onWallet} />
    <View style={styles.links}>
      {links.map(
        (link) =>
          link && (
            <Pressable key={link.label} role="button" onPress={link.onPress} style={styles.link}>
              <Text style={styles.scanQRcodeTextSize1}>{strings(link.label)}</Text>
            </Pressable>
          ),
      )}
    </View>
  </Screen>
);

/** Leads to the screen that reads a card, on a phone that can. */
export function CardButton({ label, or, ...tap }: CardOffer) {
  const { open } = useMoves();
  const [isNFCSupported, setNFCSupported] = useState(false);
  useEffect(() => void isNfcSupported().then(setNFCSupported), []);
  if (!isNFCSupported) return or && <Divider word={or} />;
  return (
    <Pressable role="button" onPress={() => open('TapNFCForTransaction', tap)} style={styles.NFCTagTouch}>
      <View style={styles.NFCTagBTNIcon}>
        <Icon name="dth2" style={styles.NFCTagGlyph} />
      </View>
      <Text style={styles.NFCTagText}>{strings(label)}</Text>
    </Pressable>
  );
}

const Divider = ({ word }: { word: TextKey }) => (
  <View style={styles.Oroption}>
    <View style={styles.OroptionBorder} />
    <Text style={styles.OroptionCircle}>{strings(word)}</Text>
  </View>
);
