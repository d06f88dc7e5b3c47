import { desktop, phone, type ShareResult } from './bridge';

/** Gives "" where there is no clipboard, and where the browser does not let the page read it. */
export async function paste(): Promise<string> {
  const shell = desktop();
  if (shell) return shell.clipboard.readText();
  const bridge = phone();
  if (bridge) return (await bridge.clipboard?.paste()) ?? '';
  try {
    return (await browserClipboard()?.readText()) ?? '';
  } catch {
    return '';
  }
}

/**
 * Fails where there is no clipboard: whoever believed in the copy would paste something older. The desktop answers like a
 * share sheet.
 */
export async function copy({ message }: { readonly message: string }): Promise<unknown> {
  const shell = desktop();
  if (shell) {
    shell.clipboard.writeText(message);
    return { completed: true, app: 'none' } satisfies ShareResult;
  }
  const bridge = phone();
  const written = bridge ? bridge.clipboard?.copy(message) : browserClipboard()?.writeText(message);
  if (!written) throw new Error('There is no clipboard.');
  return written;
}

/** Absent outside secure pages. */
const browserClipboard = (): Clipboard | undefined => navigator.clipboard;
