/*
 * Feeds `network.get` a made-up reply and checks which replies count as answers.
 */
import { network } from './network';

const ask = (body: string, status: number) => {
  jest.spyOn(globalThis, 'fetch').mockResolvedValue(new Response(body, { status }));
  return network.get('https://api.example', {});
};

test('only success told in JSON is an answer', async () => {
  // 2^53 + 1 doesn't fit a number exactly, so `b` comes back as a string.
  await expect(ask('{"a":1,"b":9007199254740993}', 200)).resolves.toMatchObject({
    data: { a: 1, b: '9007199254740993' },
  });
  await expect(ask('{"a":1}', 404)).rejects.toThrow('Bat response');
  await expect(ask('<html>', 200)).rejects.toThrow('not valid JSON');
});
