/**
 * Lets at most `limit` look-ups run at the same time; the others wait for their turn. Whoever asks for something that
 * still waits gets the same answer, so that asking faster than the network answers makes no queue that grows for ever.
 *
 * @example
 * const getBalance = inTurn(6, (blockchain: Blockchain, address: string) => ask(blockchain, address));
 */
export function inTurn<Values extends readonly string[], Value>(
  limit: number,
  lookUp: (...values: Values) => Promise<Value>,
): (...values: Values) => Promise<Value> {
  const waiting = new Map<string, { readonly start: () => void; readonly answer: Promise<Value> }>();
  let running = 0;

  function startNext(): void {
    const [next] = waiting;
    if (!next || running === limit) return;
    const [key, { start }] = next;
    waiting.delete(key);
    running += 1;
    start();
  }

  async function wait(turn: Promise<void>, values: Values): Promise<Value> {
    await turn;
    try {
      return await lookUp(...values);
    } finally {
      running -= 1;
      startNext();
    }
  }

  return (...values) => {
    const key = JSON.stringify(values);
    const asked = waiting.get(key);
    if (asked) return asked.answer;
    let start = (): void => {};
    const turn = new Promise<void>((resolve) => {
      start = resolve;
    });
    const answer = wait(turn, values);
    waiting.set(key, { start, answer });
    startNext();
    return answer;
  };
}
