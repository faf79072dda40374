import { getUrlTitle } from './getUrlTitle';

const preview = '<meta content="Tom &amp; Co" property="og:title">';

test.each([
  ['the preview title', `<title>Home</title>${preview}`, 'Tom & Co'],
  ['the title element', '<head><title>Home</title></head><svg><title>Icon</title></svg>', 'Home'],
  [
    'nothing that scripts or code samples hold',
    `<noscript>${preview}</noscript><pre>${preview}</pre><title>Home`,
    'Home',
  ],
])('finds %s', async (_case, html, title) => {
  jest.spyOn(globalThis, 'fetch').mockResolvedValue(new Response(html));
  await expect(getUrlTitle('example.com')).resolves.toBe(title);
  expect(fetch).toHaveBeenCalledWith('https://example.com', expect.anything());
});

test.each([
  ['has no title', new Response('<h1>Home</h1>'), 'title not found'],
  ['fails', new Response('<title>Error</title>', { status: 500 }), '500'],
])('rejects when the page %s', async (_case, response, message) => {
  jest.spyOn(globalThis, 'fetch').mockResolvedValue(response);
  await expect(getUrlTitle('example.com')).rejects.toThrow(message);
});
