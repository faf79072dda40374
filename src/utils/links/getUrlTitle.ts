import { DomUtils, parseDocument } from 'htmlparser2';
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
  const response = await fetch(getCorrectUrl(address), { signal });
  if (!response.ok) {
    throw new Error(`the page answered with status ${response.status}`);
  }
  const title = findTitle(await response.text());
  if (title === undefined || title === null) {
    throw new Error('title not found');
  }
  return title;
}
