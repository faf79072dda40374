import * as v from 'valibot';
import { device } from '@/platform/system/device';
import { downloads } from '@/platform/system/downloads';
import { createPersistedStore } from '@/store/createPersistedStore';
import { isOlderVersion } from '@/utils/isOlderVersion';
import { config } from '@/wallet/config/config';
import { network } from '@/wallet/network';
import { checkPackage } from './checkPackage';

const SNOOZE_MS = 604_800_000;

export enum UpdateState {
  NOT_STARTED = 'NOT_STARTED',
  DOWNLOADING = 'DOWNLOADING',
  DOWNLOADED = 'DOWNLOADED',
  ERRORED = 'ERRORED',
}

const metaSchema = v.object({
  version: v.pipe(v.string(), v.regex(/^\d+(\.\d+)*$/)),
  /** Of the package, in bytes. */
  size: v.optional(v.number()),
});
export type UpdateMeta = v.InferOutput<typeof metaSchema>;

/** `progress` is in whole percent. */
const updateSchema = v.object({ state: v.enum(UpdateState), progress: v.number() });

interface Updates {
  /** The newest version that the server has told of. */
  meta?: UpdateMeta;
  /** When the user put the offer off. */
  declinedAt?: number;
  /** There is an offer to show. Stays true until the app ends. */
  shouldUpdate: boolean;
  update: v.InferOutput<typeof updateSchema>;
  actions: {
    /** Asks the server for the newest version. Without an answer it rejects, and nothing changes. */
    fetchMeta(): Promise<void>;
    /** Does nothing while a download runs. */
    startUpdate(): Promise<void>;
    declineUpdate(): void;
  };
}

const notStarted = { state: UpdateState.NOT_STARTED, progress: 0 };

export const getUpdatePath = () => `${downloads.directory}/vrdn.apk`;

const deletePackage = () => downloads.delete(getUpdatePath()).catch(() => {});

export const useUpdatesStore = createPersistedStore<Updates>(
  {
    key: 'updates',
    schema: {
      meta: v.fallback(v.optional(metaSchema), undefined),
      declinedAt: v.fallback(v.optional(v.number()), undefined),
      update: v.fallback(updateSchema, notStarted),
    },
    toStored: ({ update, ...state }) => ({
      ...state,
      update:
        update.state === UpdateState.DOWNLOADED ? update : { ...update, state: UpdateState.NOT_STARTED },
    }),
  },
  (set, get) => {
    let isDownloading = false;

    async function download({ version, size }: UpdateMeta) {
      let shown = -1;
      const url = `${config.get('apkHost')}/apk/verdane.apk?requestVersion=${version}`;
      await downloads.fetch(url, getUpdatePath(), (written, total = size) => {
        const progress = total ? Math.min(100, Math.round((written / total) * 100)) : 0;
        if (progress === shown) return;
        shown = progress;
        void set({ update: { state: UpdateState.DOWNLOADING, progress } });
      });
    }

    return {
      shouldUpdate: false,
      update: notStarted,
      actions: {
        async fetchMeta() {
          const { data } = await network.get(`${config.get('verdaneEndpoint')}/check-for-updates`, {});
          const meta = v.parse(metaSchema, data);
          const isNews = get().meta?.version !== meta.version;
          const declinedAt = isNews ? undefined : get().declinedAt;
          const isSnoozed = declinedAt !== undefined && Date.now() - declinedAt <= SNOOZE_MS;
          const isOffered = isOlderVersion(device.appVersion, meta.version) && !isSnoozed;

          void set(isOffered ? { meta, declinedAt: undefined, shouldUpdate: true } : { meta, declinedAt });
          // The row names the newest version, so it must not install another.
          if (isDownloading || (isOffered && !isNews)) return;
          void set({ update: notStarted });
          await deletePackage();
        },
        async startUpdate() {
          const { meta } = get();
          if (!meta || isDownloading) return;
          isDownloading = true;
          // From here on the file is another, which nobody has checked.
          if (get().update.state === UpdateState.DOWNLOADED) {
            void set({ update: { state: UpdateState.DOWNLOADING, progress: 0 } });
          }
          try {
            await download(meta);
            await checkPackage(getUpdatePath(), get().meta ?? meta);
            void set({ update: { state: UpdateState.DOWNLOADED, progress: 100 } });
          } catch {
            await deletePackage();
            void set({ update: { state: UpdateState.ERRORED, progress: 0 } });
          } finally {
            isDownloading = false;
          }
        },
        declineUpdate: () => set({ declinedAt: Date.now() }),
      },
    };
  },
);
