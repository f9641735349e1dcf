import { memo, useEffect, useState } from 'react';
import { Image, Pressable, StyleSheet, Text, View } from 'react-native';

import type { Attachment, DocumentFieldEntity } from './fields';
import { readIdCard, takesIdCard } from './idCard';
import { liveValue } from '@/core/live';
import { pickFile } from '@/device/picking/pickers';
import type { FileSource, PickedFile } from '@/device/picking/pickerTypes';
import { MyAccountStyle } from '@/forms/MyAccountStyle';
import { strings } from '@/strings';
import { tell } from '@/widgets/dialogs/alerts';
import { Icon } from '@/widgets/look/icons';
import { AppColors } from '@/widgets/look/palette';
import { scaled } from '@/widgets/look/sizes';
import { Spinner } from '@/widgets/Spinner';
import { GuardedPressable } from '@/widgets/withPreventDoubleClick';

interface Props {
  objDocument: DocumentFieldEntity;
  attachment: Attachment;
  /** Where the document lies, if it is one that the platform has. */
  fileServerUrl?: string;
  onChange: (attachment: Attachment) => void;
  forView?: boolean;
}

const sources = [
  { source: 'document', icon: 'ic_insert_drive_file_24px', text: 'SelfsignupScreenStrings.lbl_Document' },
  { source: 'gallery', icon: 'ic_image_24px', text: 'SelfsignupScreenStrings.lbl_Gallery' },
  { source: 'camera', icon: 'ic_local_see_24px', text: 'SelfsignupScreenStrings.lbl_Camera' },
] as const;

/** How many fields are reading a file. */
const readingFields = liveValue(0);
const count = (change: number) => readingFields.set(readingFields.get() + change);

/** Whether a form has to wait: sent now, it would lack a file that the user has picked. */
export const useIsReadingFile = (): boolean => readingFields.use() > 0;

/** A field that takes a file: where to get one from, or the one that it has. */
export function DocumentUploader({ objDocument, attachment, fileServerUrl, onChange, forView }: Props) {
  const { fieldKey, fieldName } = objDocument;
  const { FileName, dataBase64 } = attachment;
  const [isReading, setReading] = useState(false);
  useEffect(() => {
    if (!isReading) return undefined;
    count(1);
    return () => count(-1);
  }, [isReading]);

  async function take(source: FileSource, { name, base64, uri }: PickedFile) {
    // Without content it would pass for a document that the platform has already.
    if (!base64) return;
    onChange({ FileName: name, dataBase64: base64 });
    if (source === 'gallery' && takesIdCard(fieldKey)) await readIdCard(uri);
  }

  const pick = (source: FileSource) =>
    pickFile(source, (file) => take(source, file), {
      onReading: setReading,
      onNoCamera: () => void tell(strings('globalStrings.msg_photo_refused')),
    });

  const isPdf = FileName.endsWith('.pdf');
  return (
    <View role="group" aria-label={fieldName} style={forView ? MyAccountStyle.ProfileList : styles.field}>
      <Text style={MyAccountStyle.textLabel}>{fieldName}</Text>
      {isReading ? (
        <View style={[styles.sources, styles.reading]}>
          <Spinner />
        </View>
      ) : FileName.trim() === '' ? (
        <View style={styles.sources}>
          {sources.map(({ source, icon, text }) => (
            <GuardedPressable
              key={source}
              role="button"
              onPress={() => void pick(source)}
              style={styles.source}
            >
              <Icon name={icon} size={24} style={styles.icon} />
              <Text style={styles.sourceText}>{strings(text)}</Text>
            </GuardedPressable>
          ))}
        </View>
      ) : (
        <View style={styles.file}>
          <Preview key={fileServerUrl} content={dataBase64} address={fileServerUrl} isPicture={!isPdf} />
          <Text numberOfLines={2} style={styles.fileName}>
            {isPdf ? fieldName : FileName}
          </Text>
          {!forView && (
            <Pressable
              role="button"
              aria-label={`${strings('globalStrings.lbl_global_Cancel')} ${fieldName}`}
              onPress={() => onChange({ FileName: '' })}
              style={styles.remove}
            >
              <Icon name="ic_cancel_24px" size={24} style={styles.removeIcon} />
            </Pressable>
          )}
        </View>
      )}
    </View>
  );
}

interface PreviewProps {
  content?: string;
  address?: string;
  isPicture: boolean;
}

/**
 * A small picture, or the sign of a file for whatever can't be drawn. Typing draws the whole form anew, but not what may
 * be large.
 */
const Preview = memo(function Preview({ content, address, isPicture }: PreviewProps) {
  const [isBroken, setBroken] = useState(false);
  const uri = content ? `data:image/png;base64,${content}` : address;
  return (
    <View style={styles.preview}>
      {isPicture && uri && !isBroken ? (
        <Image source={{ uri }} onError={() => setBroken(true)} style={styles.picture} />
      ) : (
        <Icon name="ic_insert_drive_file_24px" size={26} style={styles.icon} />
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  field: { gap: 6, marginTop: 16, marginBottom: 4 },
  sources: {
    flexDirection: 'row',
    borderWidth: 1,
    borderStyle: 'dashed',
    borderRadius: 5,
    borderColor: AppColors.gray_color,
  },
  reading: { minHeight: 64, alignItems: 'center', justifyContent: 'center' },
  source: { flex: 1, minHeight: 62, alignItems: 'center', justifyContent: 'center', gap: 2 },
  sourceText: { fontSize: scaled(12), color: AppColors.dark_gray_color },
  icon: { color: AppColors.text_tint_color },
  file: { minHeight: 64, flexDirection: 'row', alignItems: 'center', gap: 12 },
  preview: {
    width: 56,
    height: 56,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 6,
    overflow: 'hidden',
    backgroundColor: AppColors.light_primary_color,
  },
  picture: { width: '100%', height: '100%' },
  fileName: { ...MyAccountStyle.textLabelGray, flex: 1 },
  remove: { width: 44, height: 44, alignItems: 'flex-end', justifyContent: 'center' },
  removeIcon: { color: AppColors.text_gray_color },
});
