import { DomUtils, parseDocument } from 'htmlparser2';
import { fetchReply } from '@/utils/requests/http';
import { getCorrectUrl } from './ton-sites';

const titleProperties = ['og:title', 'twitter:title', 'og:site_name'];

function findTitle(html: string) {
  const page = parseDocument(html);
  for (const hidden of DomUtils.getElementsByTagName((name) => name === 'noscript' || name === 'pre', page)) {
    DomUtils.removeElement(hidden);
  }
  const preview = DomUtils.findOne(
    ({ name, attribs }) =>
      name === 'meta' && titleProperties.includes(attribs.property) && 'content' in attribs,
    page.children,
  );
  const title = DomUtils.findOne(({ name }) => name === 'title', page.children);
  return preview?.attribs.content ?? (title && DomUtils.textContent(title));
}

/** The title that a page gives itself for previews, else the one in its head. */
export async function getUrlTitle(address: string, signal?: AbortSignal) {
  const { ok, status, text } = await fetchReply(getCorrectUrl(address), { signal });
  if (!ok) {
    throw new Error(`the page answered with status ${status}`);
  }
  const title = findTitle(text);
  if (title === undefined || title === null) {
    throw new Error('title not found');
  }
  return title;
}
