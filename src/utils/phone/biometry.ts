import { biometry } from '@/platform/system/biometry';
import { device } from '@/platform/system/device';

export const BiometryType = {
  FaceRecognition: 'face_recognition',
  Fingerprint: 'fingerprint',
  BothTypes: 'both',
  None: 'none',
} as const;
export type BiometryType = (typeof BiometryType)[keyof typeof BiometryType];

/** What the phone offers to recognise its owner by, as of the last look. */
export class Biometry {
  type: BiometryType = BiometryType.None;
  /** Whether a finger or face is enrolled. */
  isAvailable = false;

  /** Keeps what is known when the phone doesn't answer. */
  async detectTypes() {
    try {
      const [types, isEnrolled] = await Promise.all([biometry.getSupportedTypes(), biometry.isEnrolled()]);
      const hasFingerprint = types.includes('fingerprint');
      const hasFace = types.includes('face');

      this.isAvailable = isEnrolled;
      if (hasFingerprint && hasFace) {
        this.type = BiometryType.BothTypes;
      } else if (hasFingerprint) {
        this.type = BiometryType.Fingerprint;
      } else {
        this.type = hasFace ? BiometryType.FaceRecognition : BiometryType.None;
      }
    } catch {}
    return this;
  }
}

const icons = {
  ios: { fingerprint: 'ic-fingerprint-28', face_recognition: 'ic-faceid-28' },
  android: { fingerprint: 'ic-fingerprint-android-28', face_recognition: 'ic-faceid-android-28' },
} as const;

export function getBiometryIcon(type: BiometryType) {
  return type === BiometryType.Fingerprint || type === BiometryType.FaceRecognition
    ? icons[device.os][type]
    : icons.android.fingerprint;
}
