/** A web page that a device shows over the application, and drives by scripts. */
export type OpenedPage = {
  /** Gives the value of the script's last expression. */
  run(script: string): Promise<unknown>;
  close(): void;
};

export type PageEvents = {
  started(): void;
  loaded(url: string): void;
  closed(): void;
};

export type OpenPage = (url: string, events: PageEvents) => OpenedPage;

/** Shows the page in a frame that covers the window. It can be driven when it runs `takeScripts`. */
export const openInFrame: OpenPage = (url, events) => {
  const frame = document.createElement('iframe');
  Object.assign(frame.style, { position: 'fixed', inset: 0, width: '100%', height: '100%', border: 0 });
  frame.style.zIndex = '2147483647';
  frame.style.background = 'white';
  const run = (script: string) =>
    new Promise<unknown>((resolve) => {
      const { port1, port2 } = new MessageChannel();
      port1.onmessage = ({ data }) => resolve(data);
      frame.contentWindow?.postMessage({ script }, '*', [port2]);
    });
  // A page from another address does not tell where it is, unless it is asked by a script.
  frame.onload = async () => {
    events.started();
    events.loaded(String(await run('location.href')));
  };
  frame.src = url;
  document.body.append(frame);
  return {
    run,
    close() {
      if (!frame.isConnected) return;
      frame.remove();
      events.closed();
    },
  };
};

/**
 * The other side, inside the opened page. A page of the sandbox takes it along as
 * `<script>(${takeScripts})()</script>`.
 */
export function takeScripts(): void {
  // A journey puts it into every page, also into one that brought it along.
  const page = globalThis as { takesScripts?: boolean };
  if (page.takesScripts) return;
  page.takesScripts = true;
  addEventListener('message', ({ data, ports }) => {
    if (typeof data?.script !== 'string') return;
    try {
      // biome-ignore lint/security/noGlobalEval: running the device's scripts is what this is for.
      ports[0]?.postMessage(globalThis.eval(data.script));
    } catch {
      ports[0]?.postMessage(null);
    }
  });
}
