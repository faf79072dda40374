import * as v from 'valibot';
import { getLocale } from '@/i18n/translator';
import { findSheet, replaceSheetAction } from '@/navigation/actions';
import { dispatchFromFocus } from '@/navigation/container';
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

const reply = v.object({ pages: v.pipe(v.array(page), v.nonEmpty()) });

/** Fetches a story, and shows it in place of any open sheet. Its id comes as it stands in a link. */
export async function openStory(encodedId: string): Promise<void> {
  Toast.loading();
  try {
    const storyId = decodeURIComponent(encodedId);
    const { data } = await network.get(config.get('verdaneEndpoint') + path`/stories/${storyId}`, {
      params: { lang: getLocale(), build: device.appVersion },
    });
    const sheet = findSheet('StoriesScreen', v.parse(reply, data));
    if (sheet) dispatchFromFocus(() => replaceSheetAction(sheet));
    Toast.hide();
  } catch {
    Toast.fail();
  }
}
