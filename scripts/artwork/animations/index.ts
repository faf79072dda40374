import { faceID, touchID } from './biometry';
import { check, checkLarge } from './check';
import { confetti } from './confetti';
import { gear } from './gear';
import { logo } from './logo';

/** The animations by the names of their files. */
export const animations = { check, 'check-large': checkLarge, confetti, faceID, gear, logo, touchID };
