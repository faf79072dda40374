/*
 * Gathers the animation documents under the names that `Lottie` accepts; `satisfies` checks their
 * type and still keeps the exact keys for `keyof`.
 */
import type { AnimationDocument } from '@/platform/views/animation/types';
import check from '../../../assets/lottie/check.lottie.json';
import confetti from '../../../assets/lottie/confetti.lottie.json';
import faceID from '../../../assets/lottie/faceID.lottie.json';
import logo from '../../../assets/lottie/logo.lottie.json';
import touchID from '../../../assets/lottie/touchID.lottie.json';

export const LottieList = { check, confetti, logo, faceID, touchID } satisfies Record<
  string,
  AnimationDocument
>;
