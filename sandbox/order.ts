/**
 * Gives the sandbox that this test runs against an order; `control.ts` lists them.
 *
 * @example
 * await order('POST', '/fund', { chain: 'ethereum', address, amount: '5' });
 * await order('POST', '/faults', { kind: 'fail', status: 500, path: '/api' });
 */
export async function order<T = unknown>(method: string, path: string, body?: unknown): Promise<T> {
  const services = `http://127.0.0.1:${Number(process.env.ZORVA_PORT) + 3}`;
  const response = await fetch(`${services}/control${path}`, {
    method,
    body: body === undefined ? undefined : JSON.stringify(body),
  });
  const answer = await response.text();
  if (!response.ok) throw new Error(`The sandbox refused ${method} ${path}: ${answer}`);
  return (answer ? JSON.parse(answer) : undefined) as T;
}
