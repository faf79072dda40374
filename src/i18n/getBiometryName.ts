/*
 * Turns a biometry type and a grammatical form into a translated name, with the key chosen first
 * and the capital letter applied after translation.
 */
import { device } from '@/platform/system/device';
import { BiometryType } from '@/utils/phone/biometry';
import { capitalizeFirstLetter } from '@/utils/texts/text';
import { t } from './translator';

/** The grammatical case that the surrounding text needs, and whether the name begins it. */
interface BiometryNameForm {
  genitive?: boolean;
  accusative?: boolean;
  instrumental?: boolean;
  capitalized?: boolean;
}

/**
 * Instrumental wins over the other cases. For the default name, accusative then beats genitive.
 */
function findKey(type: BiometryType, { genitive, accusative, instrumental }: BiometryNameForm) {
  const ending = genitive ? '_genitive' : '';

  if (type === BiometryType.Fingerprint || type === BiometryType.FaceRecognition) {
    // Accusative is not read here, so on Android a fingerprint with only accusative set gives
    // biometry.android.fingerprint.
    return `biometry.${device.os}.${type}${instrumental ? '_instrumental' : ending}` as const;
  }
  if (instrumental) {
    return 'biometry.default_instrumental';
  }
  return accusative ? 'biometry.default_accusative' : (`biometry.default${ending}` as const);
}

export function getBiometryName(type: BiometryType, form: BiometryNameForm = {}) {
  const name = t(findKey(type, form));
  return form.capitalized ? capitalizeFirstLetter(name) : name;
}
