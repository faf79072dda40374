import { type ComponentType, createContext } from 'react';

/** The stack that lies beneath all modals. */
export const RootStackContext = createContext<ComponentType>(() => null);
