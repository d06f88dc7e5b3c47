import { phone, type ScanResult } from './bridge';

/** Reads a QR code with the camera. Without a scanner the text is empty. */
export const scan = async (): Promise<ScanResult> =>
  phone()?.scanner?.scan() ?? { text: '', format: 'foo-format', canceled: false };
