/*
 * Checks how the supported types and the enrolment flag that the phone reports become one type,
 * with the platform module mocked. An iris reader counts for nothing.
 */
import { biometry } from '@/platform/system/biometry';
import { Biometry } from './biometry';

jest.mock('@/platform/system/biometry', () => ({
  biometry: { getSupportedTypes: jest.fn(), isEnrolled: jest.fn() },
}));

const phone = jest.mocked(biometry);

test.each([
  [['fingerprint', 'face'], 'both'],
  [['iris', 'fingerprint'], 'fingerprint'],
  [['face'], 'face_recognition'],
  [['iris'], 'none'],
] as const)('a phone with %j offers "%s"', async (supported, type) => {
  phone.getSupportedTypes.mockResolvedValue([...supported]);
  phone.isEnrolled.mockResolvedValue(false);
  expect(await new Biometry().detectTypes()).toEqual({ type, isAvailable: false });
});

test('what is known stays when the phone stops answering', async () => {
  phone.getSupportedTypes.mockResolvedValue(['face']);
  phone.isEnrolled.mockResolvedValue(true);
  const known = await new Biometry().detectTypes();
  // Both queries are awaited together before any field is assigned, so one rejection is enough to
  // leave type and isAvailable as they were.
  phone.isEnrolled.mockRejectedValue(new Error('busy'));
  expect(await known.detectTypes()).toEqual({ type: 'face_recognition', isAvailable: true });
});
