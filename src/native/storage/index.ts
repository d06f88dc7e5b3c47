import { mode } from '~/environment';
import { desktop } from '../bridge';
import { wait } from '../clock';
import { isMobile } from '../device';
import { type Backend, desktopStorageFactory, localStorageFactory, memoryStorageFactory } from './backend';
import { fileStorageFactory } from './fileStorage';
import { createQueue, type Queue } from './queue';

/** Where a new text lies until it has taken the place of the old one. */
const NEXT = '.next';
/** Where the text lies that this run has found, whatever it writes. */
const BEFORE = '.before';
/** Where texts lie that the application could not read. Nothing reads them from there. */
const keptName = (key: string, number: number): string => `${key}.kept${number || ''}`;

/** Large states take their time on old phones, though far less than this. */
const READ_LIMIT_MS = 20_000;

export type JsonStorage = {
  /**
   * The stored value, or `otherwise` when there is none. Fails when there is one that cannot be read: with a
   * `SyntaxError` when its text is damaged, else with the device's error. It stays where it is in both cases.
   */
  getItem<Value>(key: string): Promise<Value | undefined>;
  getItem<Value>(key: string, otherwise: Value): Promise<Value>;
  /** The stored JSON text, whatever it says; an empty one too. */
  getText(key: string): Promise<string | undefined>;
  /** Settles when the value is stored. A process that ends meanwhile leaves the old value or the new one. */
  setItem(key: string, value: unknown): Promise<void>;
  /** The same for a value whose JSON text is there already. */
  setText(key: string, text: string): Promise<void>;
  /** On a phone this fails when nothing is stored. */
  removeItem(key: string): Promise<void>;
  /** Copies the stored text aside, damaged or not, before something else takes its place. */
  keepItem(key: string): Promise<void>;
  /** Removes the value with every copy of it, if there is any. */
  eraseItem(key: string): Promise<void>;
  /** Settles when all that was asked for this key so far has been done, or has failed. */
  settled(key: string): Promise<void>;
};

/** Keeps values as JSON on the device. The operations on one key run in the order in which they are asked for. */
export function storageFactory(
  json: Pick<JSON, 'parse' | 'stringify'> = JSON,
  open: () => Backend = openBackend,
): JsonStorage {
  let opened: Backend | undefined;
  /** Made at its first use; a failure is that operation's, and the next one tries again. */
  const backend = (): Backend => {
    opened ??= open();
    return opened;
  };

  const queues = new Map<string, Queue>();
  const queueOf = (key: string): Queue => {
    const queue = queues.get(key) ?? createQueue();
    queues.set(key, queue);
    return queue;
  };

  /**
   * The text that counts, and what it says. After a write that was cut off it lies beside its key; a dead battery may have
   * left only the one before.
   */
  async function read(key: string): Promise<Stored> {
    const stored = parse(await backend().get(key));
    if (isWhole(stored) || backend().writesWhole) return stored;
    for (const place of [NEXT, BEFORE]) {
      const beside = parse(await backend().get(key + place));
      if (isWhole(beside)) return { ...beside, place };
    }
    return stored;
  }

  function parse(text?: string): Stored {
    try {
      return { text, value: text ? json.parse(text) : undefined };
    } catch (error) {
      return { text, error };
    }
  }

  /** The keys whose last write went well. Beside any other may lie the only copy. */
  const whole = new Set<string>();

  async function write(key: string, text: string): Promise<void> {
    if (backend().writesWhole) return backend().set(key, text);
    if (!whole.delete(key)) await secure(key);
    await backend().set(key + NEXT, text);
    try {
      await backend().set(key, text);
      whole.add(key);
    } catch (error) {
      // The next start decides which text it finds, so that is what must be told.
      if ((await read(key)).text !== text) throw error;
      return;
    }
    // Left behind it is harmless: it says the same, until the next write begins with it.
    await discard(key + NEXT).catch(console.warn);
  }

  /** What counts is in its place, and has its copy, before anything is written over it. */
  async function secure(key: string): Promise<void> {
    const stored = await read(key);
    if (stored.place) await backend().set(key, stored.text!);
    await copy(key, stored);
  }

  /** The keys whose text needs no copy any more. */
  const copied = new Set<string>();

  /**
   * A device may say "written", and have an empty file after its battery has died. What a run has found therefore stays
   * beside all that it writes, until a later one has read that. A copy that says the same already is left alone: written
   * anew it would be as young as they are, and could be lost with them.
   */
  async function copy(key: string, stored: Stored): Promise<void> {
    if (backend().writesWhole || copied.has(key) || !isWhole(stored)) return;
    copied.add(key);
    try {
      if ((await backend().get(key + BEFORE)) === stored.text) return;
      await backend().set(key + BEFORE, stored.text!);
    } catch (error) {
      console.warn(error);
    }
  }

  /** The text that counts is removed last: half a removal must not leave half a text, or one that never counted. */
  async function placesOf(key: string): Promise<string[]> {
    const { place = '' } = await read(key);
    // Nor may a copy that still waits for its turn.
    copied.add(key);
    return [...['', NEXT, BEFORE].filter((other) => other !== place), place].map((name) => key + name);
  }

  async function readKept(key: string): Promise<string[]> {
    const texts: string[] = [];
    for (;;) {
      const text = await backend().get(keptName(key, texts.length));
      if (text === undefined) return texts;
      texts.push(text);
    }
  }

  /** Removing a file that does not exist is a failure on a phone. */
  async function discard(key: string): Promise<void> {
    try {
      await backend().remove(key);
    } catch (error) {
      if ((await backend().get(key)) !== undefined) throw error;
    }
  }

  const setText = (key: string, text: string): Promise<void> =>
    queueOf(key).write(text, (latest) => write(key, latest));

  async function readInTurn(key: string): Promise<Stored> {
    const stored = await queueOf(key).run(() => Promise.race([read(key), silence()]));
    // Only who writes waits for the copy.
    if (!copied.has(key)) queueOf(key).run(() => copy(key, stored));
    return stored;
  }

  return {
    async getItem<Value>(key: string, otherwise?: Value) {
      const { text, value, error } = await readInTurn(key);
      if (error) throw error;
      return (text ? value : otherwise) as Value;
    },
    getText: async (key) => (await readInTurn(key)).text,

    setItem: async (key, value) => setText(key, json.stringify(value)),
    setText,

    removeItem: (key) =>
      queueOf(key).run(async () => {
        const places = await placesOf(key);
        const counting = places.pop()!;
        for (const name of places) await discard(name);
        await backend().remove(counting);
      }),

    keepItem: (key) =>
      queueOf(key).run(async () => {
        const { text } = await read(key);
        if (!text) return;
        const kept = await readKept(key);
        if (!kept.includes(text)) await backend().set(keptName(key, kept.length), text);
      }),

    eraseItem: (key) =>
      queueOf(key).run(async () => {
        const kept = (await readKept(key)).map((_, number) => keptName(key, number));
        // The last one first: what is left when the process stops is found again.
        for (const name of [...kept.reverse(), ...(await placesOf(key))]) await discard(name);
      }),

    settled: (key) => queueOf(key).run(async () => {}),
  };
}

type Stored = {
  readonly text?: string;
  readonly value?: unknown;
  readonly error?: unknown;
  /** Where it lies, if not under its key. */
  readonly place?: string;
};

const isWhole = ({ text, error }: Stored): boolean => Boolean(text) && !error;

/** The application starts once it knows what is stored, or that it cannot know. */
async function silence(): Promise<never> {
  await wait(READ_LIMIT_MS);
  throw new Error('The device does not answer');
}

function openBackend(): Backend {
  if (mode === 'test') return memoryStorageFactory();
  if (isMobile()) return fileStorageFactory();
  const shell = desktop();
  return shell ? desktopStorageFactory(shell) : localStorageFactory();
}

export const storage = storageFactory();
