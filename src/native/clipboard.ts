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

/** The desktop answers like a share sheet, because sharing falls back to a copy there. */
export async function copy({ message }: { readonly message: string }): Promise<unknown> {
  const shell = desktop();
  if (shell) {
    shell.clipboard.writeText(message);
    return { completed: true, app: 'none' } satisfies ShareResult;
  }
  const bridge = phone();
  return bridge ? bridge.clipboard?.copy(message) : browserClipboard()?.writeText(message);
}

/** Absent outside secure pages. */
const browserClipboard = (): Clipboard | undefined => navigator.clipboard;
