/*
 * Remembers the name of one developers' screen in React state, in a module variable and in device
 * storage. The state takes its first value from the module variable, so getAttachScreenFromStorage
 * has to finish before the provider first renders, or a stored name goes unnoticed.
 */
import { createContext, type ReactNode, useCallback, useContext, useMemo, useState } from 'react';
import { storage } from '@/platform/system/storage';

const KEY = 'AttachScreenPathname';

interface AttachScreen {
  /** The app starts at this developers' screen from now on; at none with null. */
  attach(name: string | null): void;
  pathname: string | null;
}

const AttachScreenContext = createContext<AttachScreen>({ attach() {}, pathname: null });

export const useAttachScreen = () => useContext(AttachScreenContext);

let attachedName: string | null = null;

export async function getAttachScreenFromStorage(): Promise<string | null> {
  // Storage is read only while no name is held, and a failed read counts as none.
  attachedName ||= await storage.getItem(KEY).catch(() => null);
  return attachedName;
}

export function AttachScreenProvider({ children }: { children: ReactNode }) {
  const [pathname, setPathname] = useState(attachedName);
  const attach = useCallback((name: string | null) => {
    setPathname(name);
    attachedName = name;
    // A failed write is swallowed: the choice then lasts for this run alone.
    (name ? storage.setItem(KEY, name) : storage.removeItem(KEY)).catch(() => {});
  }, []);
  const value = useMemo(() => ({ attach, pathname }), [attach, pathname]);
  return <AttachScreenContext value={value}>{children}</AttachScreenContext>;
}
