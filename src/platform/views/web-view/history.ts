interface History {
  /** What the frame was last told to load, and how often it was told. */
  source: string;
  loads: number;
  /** From the first page to the present one. */
  addresses: readonly string[];
}

type Move =
  | { type: 'open'; url: string }
  /** The page has gone on by itself, without a load. */
  | { type: 'enter'; url: string }
  /** The page stands at another address than was asked for. */
  | { type: 'arrive'; url: string }
  | { type: 'back' | 'reload' };

export const initialHistory = (url: string): History => ({ source: url, loads: 0, addresses: [url] });

const load = ({ loads }: History, addresses: readonly string[]): History => ({
  source: addresses.at(-1) ?? '',
  loads: loads + 1,
  addresses,
});

export function moveInHistory(history: History, move: Move): History {
  const { addresses } = history;
  const before = addresses.slice(0, -1);
  switch (move.type) {
    case 'open':
      return load(history, [...addresses, move.url]);
    case 'enter':
      return { ...history, addresses: [...addresses, move.url] };
    case 'arrive':
      return { ...history, addresses: [...before, move.url] };
    case 'back':
      return before.length > 0 ? load(history, before) : history;
    case 'reload':
      return load(history, addresses);
  }
}
