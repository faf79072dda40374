import * as v from 'valibot';
import { createPersistedStore } from '../createPersistedStore';
import { debugLog } from '../debugLog';

/** By `getCommentId`, for all wallets. Earlier versions used the action id alone. */
type Comments = Record<string, string>;

interface EncryptedComments {
  /** In memory only. */
  decryptedComments: Partial<Comments>;
  sealedComments: Comments;
  /** What an earlier version stored in the clear, until it is sealed. */
  legacyComments: Comments;
  /** Whether the explaining sheet comes before a decryption. */
  shouldOpenEncryptedCommentModal: boolean;
  actions: {
    setShouldOpenEncryptedCommentModal(shouldOpen: boolean): void;
    /** A text that can't be sealed is shown until the app ends. */
    saveDecryptedComment(commentId: string, text: string): Promise<void>;
    /** Called once at start-up: opens the sealed comments, and seals those in the clear. */
    restore(): Promise<void>;
  };
}

const comments = v.record(v.string(), v.string());

const loadSeal = async () => (await import('./comment-seal')).loadCommentSeal();

export const useEncryptedCommentsStore = createPersistedStore<EncryptedComments>(
  {
    key: 'encryptedComments',
    version: 3,
    schema: {
      sealedComments: comments,
      legacyComments: comments,
      shouldOpenEncryptedCommentModal: v.boolean(),
    },
    migrate: ({ decryptedComments = {}, shouldOpenEncryptedCommentModal = true }, version) => ({
      legacyComments: decryptedComments,
      shouldOpenEncryptedCommentModal: version < 2 || shouldOpenEncryptedCommentModal,
    }),
  },
  (set, get) => {
    const show = (texts: Comments) =>
      useEncryptedCommentsStore.setState(({ decryptedComments }) => ({
        decryptedComments: { ...decryptedComments, ...texts },
      }));

    async function keep(texts: Comments, change?: Partial<EncryptedComments>) {
      show(texts);
      const sealed = (await loadSeal()).seal(texts);
      await set(({ sealedComments }) => ({ sealedComments: { ...sealedComments, ...sealed }, ...change }));
    }

    async function restore() {
      await useEncryptedCommentsStore.hydrated;
      const { sealedComments, legacyComments } = get();
      if (Object.keys(legacyComments).length > 0) await keep(legacyComments, { legacyComments: {} });
      if (Object.keys(sealedComments).length > 0) show((await loadSeal()).open(sealedComments));
    }

    return {
      decryptedComments: {},
      sealedComments: {},
      legacyComments: {},
      shouldOpenEncryptedCommentModal: true,
      actions: {
        setShouldOpenEncryptedCommentModal: (shouldOpen) =>
          set({ shouldOpenEncryptedCommentModal: shouldOpen }),
        saveDecryptedComment: (commentId, text) => keep({ [commentId]: text }).catch(debugLog),
        restore: () => restore().catch(debugLog),
      },
    };
  },
);

/** The cipher is hexadecimal. */
export type Cipher = { cipher_text: string };

/**
 * An action id counts only the actions that its wallet sees, so two recipients of one event have the same id for
 * different comments. The message key, which follows the cipher's first 32 bytes, tells them apart.
 */
export const getCommentId = (actionId: string, { cipher_text }: Cipher) =>
  `${actionId}:${cipher_text.slice(64, 96)}`;

export const useDecryptedComment = (actionId: string, cipher?: Cipher) =>
  useEncryptedCommentsStore(
    ({ decryptedComments: texts }) => cipher && (texts[getCommentId(actionId, cipher)] ?? texts[actionId]),
  );
