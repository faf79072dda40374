/** For work that no request waits for: its failure is told and ends nothing. */
export function inBackground(what: string, work: Promise<unknown>): void {
  work.catch((error: unknown) => console.error(`${what} failed:`, error));
}
