import { createContext } from 'react';
import type { SheetRoute } from './types';

/** The sheets that can be opened by their path. */
export const SheetRoutesContext = createContext<readonly SheetRoute[]>([]);
