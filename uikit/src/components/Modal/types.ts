import type BottomSheet from '@gorhom/bottom-sheet';
import type { BottomSheetProps, BottomSheetScrollView } from '@gorhom/bottom-sheet';
import type { ComponentPropsWithRef, ComponentRef, ReactNode, Ref } from 'react';
import type { ViewProps } from 'react-native';
import type { IconNames } from '../Icon/icons';

// Each part of a modal is written once and drawn in a sheet or on a page of its own;
// what a form has no use for, it ignores.

export interface ModalProps extends Partial<Omit<BottomSheetProps, 'children'>> {
  children?: ReactNode;
  alternateBackground?: boolean;
  /** Page: a press beside the text field in use ends its input. */
  blurOnBackgroundPress?: boolean;
  /** Sheet: called once, after the sheet has closed or has been taken away. */
  onClose?: () => void;
  ref?: Ref<ComponentRef<typeof BottomSheet>>;
}

export interface ModalHeaderProps {
  title?: ReactNode;
  /** Page. */
  titlePosition?: 'center' | 'left';
  /** Sheet, like everything below. */
  subtitle?: ReactNode;
  numberOfLines?: number;
  center?: boolean;
  gradient?: boolean;
  iconLeft?: IconNames;
  /** What a screen reader says of that icon. */
  iconLeftLabel?: string;
  onIconLeftPress?: () => void;
  leftContent?: ReactNode;
  /** Called after the close button has asked the sheet to close. */
  onClose?: () => void;
}

export interface ModalContentProps extends ViewProps {
  /** Sheet: keeps clear of the window's lower edge. */
  safeArea?: boolean;
}

export interface ModalScrollViewProps extends ComponentPropsWithRef<typeof BottomSheetScrollView> {
  safeArea?: boolean;
}

export interface ModalFooterProps extends ViewProps {
  /** Sheet, like everything below. */
  height?: number;
  /** Lays the footer out below the content instead of keeping it at the sheet's lower edge. */
  relative?: boolean;
  alternateBackground?: boolean;
}
