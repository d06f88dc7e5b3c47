import { phone, type ScanResult } from './bridge';

let scans = 0;

/** The camera covers the application: back belongs to the camera. */
export const isScanning = (): boolean => scans > 0;

/** Reads a QR code with the camera. Without a scanner the text is empty. */
export async function scan(): Promise<ScanResult> {
  scans += 1;
  try {
    return (await phone()?.scanner?.scan()) ?? { text: '', format: 'foo-format', canceled: false };
  } finally {
    scans -= 1;
  }
}
