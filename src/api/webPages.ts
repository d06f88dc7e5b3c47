/** Settles once somebody answers at the address, whatever the answer is. Another site does not let us read it. */
export async function reachWebPage(url: string, signal?: AbortSignal): Promise<void> {
  await fetch(url, { mode: 'no-cors', signal });
}
