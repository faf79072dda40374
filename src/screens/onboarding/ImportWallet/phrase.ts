import { mnemonicWordList, sha256_sync } from '@ton/crypto';
import { SearchIndexer } from '@/utils/texts/SearchIndexer';
import { config } from '@/wallet/config/config';

export const WORD_COUNT = 24;
export const MAX_WORD_LENGTH = 20;

export const wordlist = {
  enMap: new Set(mnemonicWordList),
  enIndexed: new SearchIndexer(mnemonicWordList),
};

/** An empty input isn't wrong yet. */
export const isWrongWord = (word: string) => word !== '' && !wordlist.enMap.has(word);

export const splitWords = (text: string) => text.split(/\s+/).filter(Boolean);

/** The Paste button takes nothing else from the clipboard. */
export const isWholePhrase = (text: string) => splitWords(text).length === WORD_COUNT;

/** Whether the words are a multi-account phrase of the desktop edition, whose wallets this app can't derive. */
export function isKeychainPhrase(words: readonly string[]): boolean {
  const hash = sha256_sync(words.join(' ')).toString('hex');
  return config.get('keychain_phrase_hashes').some((listed) => listed.toLowerCase() === hash);
}
