export const maySavePhotos = async (): Promise<boolean> => true;

/** Downloads a picture. */
export async function savePhoto(picture: string, name: string, _album: string): Promise<void> {
  const link = document.createElement('a');
  link.href = picture;
  link.download = name;
  link.click();
}
