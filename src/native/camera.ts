import { phone } from './bridge';

/** Enough to read a document, and small enough to be handed to a web page as text. */
const LONGEST_SIDE = 1024;
const QUALITY = 50;

let isBusy = false;

/**
 * Lets the user take a photo, and gives the base64 text of a JPEG file. There is one camera: while it is in use, others
 * get nothing.
 *
 * @param direction "back" or "front"; anything else leaves the choice to the phone
 */
export async function takePhoto(direction: unknown): Promise<string | undefined> {
  if (isBusy) return undefined;
  isBusy = true;
  const { camera, files } = phone() ?? {};
  try {
    if (!camera || !files) throw new Error('This device has no camera.');
    const address = await camera.getPicture({
      source: 'camera',
      mediaType: 'picture',
      result: 'file address',
      encoding: 'jpeg',
      quality: QUALITY,
      targetWidth: LONGEST_SIDE,
      targetHeight: LONGEST_SIDE,
      allowEdit: false,
      saveToPhotoAlbum: false,
      correctOrientation: true,
      direction: direction === 'back' || direction === 'front' ? direction : undefined,
    });
    return (await files.readAsDataUrl(address)).split(',').at(-1);
  } finally {
    isBusy = false;
    // A photo of an identity card must not lie around.
    camera?.cleanUp().catch(console.warn);
  }
}
