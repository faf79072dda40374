import type { AccentKey } from '../theme/accents';
import { AccentPicture } from './AccentPicture';
import { IconFromUri } from './IconFromUri';

/** The NFT's drawing where there is one, else the accent's own diamond. */
export function DiamondPicture({ id, uri, size }: { id: AccentKey; uri?: string | null; size: number }) {
  const ownPicture = <AccentPicture id={id} size={size} />;
  return uri ? <IconFromUri uri={uri} size={size} fallback={ownPicture} /> : ownPicture;
}
