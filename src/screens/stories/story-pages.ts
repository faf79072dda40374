/*
 * Fetches the story that a link names, validates the reply and opens its pages in a sheet. The
 * types are inferred from the schemas, so a change to a schema changes what the screen may rely
 * on.
 */
import * as v from 'valibot';
import { getLocale } from '@/i18n/translator';
import type { DeeplinkRequest } from '@/navigation/links';
import { openListedSheet } from '@/navigation/navigation';
import { device } from '@/platform/system/device';
import { Toast } from '@/store/toast';
import { network } from '@/utils/requests/network';
import { config } from '@/wallet/config/config';
import { path } from '@/wallet/indexer/client';

export enum ButtonAction {
  Deeplink = 'deeplink',
  Link = 'link',
}

/** An action that this version doesn't know does nothing. */
const button = v.object({ title: v.string(), action: v.string(), payload: v.nullish(v.string()) });
export type StoryButton = v.InferOutput<typeof button>;

const page = v.object({
  title: v.string(),
  description: v.string(),
  image: v.string(),
  button: v.nullish(button),
});
export type StoryPage = v.InferOutput<typeof page>;

/**
 * A story without pages fails here and ends in the toast instead of an empty sheet.
 */
const reply = v.object({ pages: v.pipe(v.array(page), v.nonEmpty()) });

/** "/stories/:storyId" */
export async function openStory({ params, open }: DeeplinkRequest): Promise<void> {
  try {
    // Throws on a malformed escape such as "%zz", so it has to stay inside the `try`.
    const storyId = decodeURIComponent(params.storyId);
    const { data } = await network.get(config.get('verdaneEndpoint') + path`/stories/${storyId}`, {
      params: { lang: getLocale(), build: device.appVersion },
    });
    const story = v.parse(reply, data);
    await open(() => openListedSheet('StoriesScreen', story));
  } catch {
    Toast.fail();
  }
}
