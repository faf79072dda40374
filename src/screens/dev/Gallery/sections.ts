import type { ComponentType } from 'react';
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
];
