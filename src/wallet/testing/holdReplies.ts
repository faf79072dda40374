export interface HeldReply<Reply> {
  resolve(reply: Reply): void;
  reject(error: Error): void;
}

/** Makes every call of a spied operation wait, so that the test decides when and in which order replies come. */
export function holdReplies<Reply, Args extends unknown[]>(spy: jest.SpyInstance<Promise<Reply>, Args>) {
  const held: HeldReply<Reply>[] = [];
  spy.mockImplementation(() => new Promise((resolve, reject) => held.push({ resolve, reject })));
  return held;
}
