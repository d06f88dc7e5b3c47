/*
 * Serves a plain HTML page for whatever a chain finds under a kind and an id, printed as indented
 * JSON. Ethereum and bitcoin are mounted under their own names, while litecoin is taken out of the
 * set to get a longer path.
 */
import type { Chain } from './control';
import { type Answer, type Question, Refusal, type Service } from './http';

/** The sites on which anybody can look up what happens on the chains. */
export function createExplorers({
  litecoin,
  ...chains
}: Readonly<Record<'ethereum' | 'bitcoin' | 'litecoin', Chain>>): Service {
  const site = (path: string, chain: Chain) => ({
    method: 'GET' as const,
    path: `/explorer/${path}/:kind/:id`,
    async answer({ params: { kind = '', id = '' } }: Question): Promise<Answer> {
      // A lookup that throws counts as one that found nothing; both end in the 404 below.
      const found = await chain.lookUp(kind, id).catch(() => undefined);
      if (!found) throw new Refusal(404, { message: `Nobody knows the ${kind} ${id}` });
      return {
        body: `<!doctype html><title>${kind}</title><h1>${kind}</h1><pre>${write(found)}</pre>`,
        headers: { 'content-type': 'text/html; charset=utf-8' },
      };
    },
  });
  return {
    routes: [
      ...Object.entries(chains).map(([name, chain]) => site(name, chain)),
      site('litecoin/ltc', litecoin),
    ],
  };
}

/**
 * JSON.stringify throws on a bigint, so such values become decimal text first.
 */
const write = (found: unknown): string =>
  JSON.stringify(found, (_, value) => (typeof value === 'bigint' ? String(value) : value), 2).replaceAll(
    '<',
    '&lt;',
  );
