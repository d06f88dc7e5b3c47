/** Where the pictures lie that come with the application, seen from its page. */
const PACKAGED = 'src/app/assets/icons/';

/**
 * The address of a picture that data names: "asset:" and a file name stand for one that comes with the application.
 * Records that are stored by the thousand carry such a name in place of the picture.
 */
export const getPictureAddress = (reference: string): string =>
  reference.startsWith('asset:') ? PACKAGED + reference.split(':')[1] : reference;
