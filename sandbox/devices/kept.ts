/** Texts that last over a reload, beside whatever the application itself keeps in the browser. */
export const kept = (folder: string) => ({
  get: (name: string): string | undefined => localStorage.getItem(folder + name) ?? undefined,
  set: (name: string, text: string): void => localStorage.setItem(folder + name, text),
  remove: (name: string): void => localStorage.removeItem(folder + name),
  names: (): string[] =>
    Array.from({ length: localStorage.length }, (_, index) => localStorage.key(index)!)
      .filter((name) => name.startsWith(folder))
      .map((name) => name.slice(folder.length)),
});
