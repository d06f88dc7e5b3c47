import { phone } from './bridge';

/** Allows screenshots of the application again. */
export const enable = async (): Promise<void> => phone()?.screenshots?.enable();

/** Blocks them, while a page shows secrets. */
export const disable = async (): Promise<void> => phone()?.screenshots?.disable();
