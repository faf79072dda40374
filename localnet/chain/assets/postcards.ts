/*
 * Supplies the metadata of a small collection and its cards, with the image of each made by
 * pictureUrl.
 */
import { pictureUrl } from './metadata';
import type { NftMetadata } from './nfts';

export const postcardSeries: NftMetadata = {
  name: 'Postcards',
  description: 'Greetings from the local network',
  image: pictureUrl('postcards'),
};

function postcard(picture: string, name: string, description: string, time: string): NftMetadata {
  // The attributes go in as one JSON string: 'Noon' becomes an array of one object with the keys
  // trait_type and value.
  return {
    name,
    description,
    image: pictureUrl(picture),
    attributes: JSON.stringify([{ trait_type: 'Time of day', value: time }]),
  };
}

export const postcards: readonly NftMetadata[] = [
  postcard('postcard-harbour', 'Harbour', 'The first boat leaves before the fog has lifted.', 'Morning'),
  postcard('postcard-hills', 'Hills', 'Two hours on foot, and nobody on the way.', 'Noon'),
  postcard('postcard-night', 'Night train', 'Lights of a town whose name nobody caught.', 'Night'),
];
