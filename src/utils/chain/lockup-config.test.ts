import { parseLockupConfig } from './lockup-config';

const config = {
  wallet_type: 'lockup-0.1',
  workchain: -1,
  config_pubkey: 'key',
  allowed_destinations: 'te6',
  note: 1,
};

test('every field comes through', () => {
  expect(parseLockupConfig(`\n${JSON.stringify(config)} `)).toEqual(config);
});

test.each([
  ['{', "Can't parse config: "],
  ['null', 'unsupported wallet_type'],
  [JSON.stringify({ ...config, wallet_type: 'lockup-0.2' }), 'unsupported wallet_type'],
  [JSON.stringify({ ...config, config_pubkey: '' }), 'Bad config'],
  [JSON.stringify({ ...config, workchain: '0' }), 'workchain should be 0 or -1'],
  [JSON.stringify({ ...config, workchain: undefined }), 'workchain should be 0 or -1'],
])('refuses %s', (text, message) => {
  expect(() => parseLockupConfig(text)).toThrow(message);
});
