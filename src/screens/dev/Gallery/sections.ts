import type { ComponentType } from 'react';
import { AmountSection } from './sections/AmountSection';
import { ButtonSection } from './sections/ButtonSection';
import { ControlSection } from './sections/ControlSection';
import { GestureSection } from './sections/GestureSection';
import { IconSection } from './sections/IconSection';
import { InputSection } from './sections/InputSection';
import { ListSection } from './sections/ListSection';
import { MotionSection } from './sections/MotionSection';
import { PictureSection } from './sections/PictureSection';
import { ScreenSection } from './sections/ScreenSection';
import { SegmentSection } from './sections/SegmentSection';
import { SharedPictureSection } from './sections/SharedPictureSection';
import { SharedRowSection } from './sections/SharedRowSection';
import { TextSection } from './sections/TextSection';

/** What the gallery shows, in order: one file of `sections` for each group of components. */
export const sections: { title: string; Content: ComponentType }[] = [
  { title: 'Text', Content: TextSection },
  { title: 'Buttons', Content: ButtonSection },
  { title: 'Text fields', Content: InputSection },
  { title: 'Controls', Content: ControlSection },
  { title: 'Lists', Content: ListSection },
  { title: 'Segments, steps and tables', Content: SegmentSection },
  { title: 'Screens', Content: ScreenSection },
  { title: 'Gestures', Content: GestureSection },
  { title: 'Icons', Content: IconSection },
  { title: 'Token icons and pictures', Content: PictureSection },
  { title: 'Animations', Content: MotionSection },
  { title: 'Labels and cells', Content: SharedRowSection },
  { title: 'Round buttons, drawings, skeletons and tabs', Content: SharedPictureSection },
  { title: 'Amounts', Content: AmountSection },
];
