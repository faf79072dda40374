/*
 * Gathers the legacy sections into one ordered list of titles and components.
 */
import { BarSection } from './BarSection';
import { ControlSection } from './ControlSection';
import { DiamondSection } from './DiamondSection';
import { InputSection } from './InputSection';
import { ListSection } from './ListSection';
import { NoticeSection } from './NoticeSection';
import { PasscodeSection } from './PasscodeSection';

/**
 * The entries have the same shape as those of the main gallery list. Content is the component
 * itself, not an element, so whoever shows it decides when it mounts.
 */
export const legacySections = [
  { title: 'Bars and screens', Content: BarSection },
  { title: 'Texts and buttons', Content: ControlSection },
  { title: 'Text fields', Content: InputSection },
  { title: 'Lists and pop-ups', Content: ListSection },
  { title: 'Passcode', Content: PasscodeSection },
  { title: 'Notices', Content: NoticeSection },
  { title: 'Diamonds', Content: DiamondSection },
];
