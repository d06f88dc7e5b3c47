/*
 * Serves text files by name from the kept storage, and camera pictures by address from the map it
 * is given. The application resolves a location, gets a file from it and then reads, writes or
 * removes through that handle. `permit` is awaited again at each of these file operations, so
 * access can be withdrawn between two steps.
 */
import { kept } from './kept';

const NOT_FOUND = 1;

/**
 * The phone's file service. `permit` fails when the phone lets nobody at its files. The camera keeps its pictures apart,
 * by their addresses.
 */
export function phoneFiles(permit: () => Promise<void>, pictures: ReadonlyMap<string, string>) {
  const files = kept('phone/files/');

  const read = (name: string): string => {
    const text = files.get(name);
    if (text === undefined) throw Object.assign(new Error(`No file ${name}`), { code: NOT_FOUND });
    return text;
  };

  // The handle holds just the name, not the text: a read after `remove` fails with NOT_FOUND.
  const fileOf = (name: string) => ({
    read: () => permit().then(() => read(name)),
    createWriter: async () => {
      await permit();
      return { write: (text: string) => permit().then(() => files.set(name, text)) };
    },
    remove: () => permit().then(() => files.remove(name)),
  });

  return {
    dataDirectory: 'file:///data/zorva/',
    readAsDataUrl: async (address: string) => {
      await permit();
      const picture = pictures.get(address);
      if (!picture) throw Object.assign(new Error(`No file ${address}`), { code: NOT_FOUND });
      return picture;
    },
    requestFileSystem: async (_quota: number) => {
      await permit();
      return { name: 'persistent', root: { name: '/' } };
    },
    // The location is only echoed: the same name under two locations is the same file.
    resolve: async (location: string) => ({
      nativeURL: location,
      getFile: async (name: string, { create }: { create: boolean }) => {
        await permit();
        // Here `read` is called only for its error when the file is absent. With `create`, an
        // existing file keeps its text, even an empty one, hence the comparison with undefined.
        if (!create) read(name);
        else if (files.get(name) === undefined) files.set(name, '');
        return fileOf(name);
      },
    }),
  };
}
