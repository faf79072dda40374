/*
 * Lists the shared sections by title; each Content is the component itself, not an element, so it
 * must work without props.
 */
import { AmountSection } from './AmountSection';
import { CardsSection } from './CardsSection';
import { SharedPictureSection } from './SharedPictureSection';
import { SharedRowSection } from './SharedRowSection';

export const sharedSections = [
  { title: 'Amounts', Content: AmountSection },
  { title: 'Labels and cells', Content: SharedRowSection },
  { title: 'Drawings, skeletons and tabs', Content: SharedPictureSection },
  { title: 'Payment cards', Content: CardsSection },
];
