import { useState } from 'react';
import { ActivityIndicator, Image, Modal, StyleSheet } from 'react-native';

import { Zoomable } from './Zoomable';
import closeButton from '@/Component/Resources/Images/CloseButton.png';
import { HIDE_IMAGE_VIEWER, SHOW_IMAGE_VIEWER, store, useShared } from '@/core/data/store';
import { strings } from '@/strings';
import { AppColors } from '@/widgets/look/palette';
import { GuardedPressable } from '@/widgets/withPreventDoubleClick';

/** Shows an image over the whole screen: one at an address if its type is "URL", else a PNG in Base64. */
export const showImageViewer = (imageType: string, imageURL: string) =>
  store.dispatch({ type: SHOW_IMAGE_VIEWER, imageType, imageURL });
const hideImageViewer = () => void store.dispatch({ type: HIDE_IMAGE_VIEWER });

/** Where `showImageViewer` shows its image. */
export const ImageViewer = () => useShared(({ imageViewer }) => imageViewer.isShowingImage) && <Viewer />;

function Viewer() {
  const { imageURL, imageType } = useShared(({ imageViewer }) => imageViewer);
  const [isLoading, setLoading] = useState(true);
  return (
    <Modal transparent onRequestClose={hideImageViewer}>
      <Zoomable>
        <Image
          source={{ uri: imageType === 'URL' ? imageURL : `data:image/png;base64, ${imageURL}` }}
          onLoadEnd={() => setLoading(false)}
          style={styles.image}
        />
      </Zoomable>
      {isLoading && (
        <ActivityIndicator size="large" color={AppColors.primary_color} style={StyleSheet.absoluteFill} />
      )}
      <GuardedPressable
        role="button"
        aria-label={strings('globalStrings.lbl_global_Cancel')}
        onPress={hideImageViewer}
        style={styles.close}
      >
        <Image source={closeButton} style={styles.closeImage} />
      </GuardedPressable>
    </Modal>
  );
}

const styles = StyleSheet.create({
  image: { flex: 1, resizeMode: 'stretch' },
  close: { position: 'absolute', top: 50, right: 16 },
  closeImage: { width: 44, height: 44 },
});
