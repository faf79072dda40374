import { Children, type ComponentType, isValidElement, type ReactNode } from 'react';

export interface ModalRoute {
  path: string;
  // biome-ignore lint/suspicious/noExplicitAny: every screen reads parameters of its own.
  component: ComponentType<any>;
  options?: { gestureEnabled?: boolean };
}

export interface ModalGroupProps {
  /** "sheet": a bottom sheet; "modal": a card; "fullScreenModal": the whole screen. */
  behavior: 'sheet' | 'modal' | 'fullScreenModal';
  animation?: 'fade';
  children: ReactNode;
}

export type ModalGroup = Omit<ModalGroupProps, 'children'> & { routes: ModalRoute[] };

/** Declares routes of the modal stack that open the same way. */
export function Group(_: ModalGroupProps): null {
  return null;
}

/** Declares one route of a group. */
export function Modal(_: ModalRoute): null {
  return null;
}

function readElements<Props>(children: ReactNode, type: ComponentType<Props>): Props[] {
  return Children.toArray(children).map((child) => {
    if (!isValidElement<Props>(child) || child.type !== type) {
      throw new Error(`Expected a ${type.name} of the modal stack`);
    }
    return child.props;
  });
}

export function readGroups(children: ReactNode): ModalGroup[] {
  return readElements(children, Group).map(({ children: routes, ...group }) => ({
    ...group,
    routes: readElements(routes, Modal),
  }));
}
