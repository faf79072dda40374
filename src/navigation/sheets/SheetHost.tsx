/*
 * Renders a single sheet and gives its component a context with measurements, presentation state
 * and ways to close. A close request from the route goes to the component's own handler if it has
 * registered one, else the sheet is removed at once. Removal reports the sheet's id to the owner,
 * which drops it from the list and presents the one that waits.
 */
import { ModalBehaviorContext, SheetInternalContext, useSheetMeasurements } from '@verdane/uikit';
import { type Ref, useImperativeHandle, useMemo, useRef } from 'react';
import { keyboard } from '@/platform/keyboard';
import { isIOS } from '@/utils/scaling';
import type { SheetItem } from './sheet-list';

export interface SheetHandle {
  close(): void;
}

interface SheetHostProps {
  sheet: SheetItem;
  ref?: Ref<SheetHandle>;
  onClosed(id: number): void;
}

/** Draws one sheet and connects it with the route that it lives in. */
export function SheetHost({ sheet, ref, onClosed }: SheetHostProps) {
  const { id, isPresented, component: Component, params } = sheet;
  const measurements = useSheetMeasurements();
  // A ref, since registering a handler needs no new render. A later registration replaces the
  // earlier one.
  const delegated = useRef<SheetHandle>(null);

  // Kept stable while id and onClosed are the same, so that effects depending on delegateMethods
  // don't run again with each render.
  const host = useMemo(() => {
    const removeFromStack = () => onClosed(id);
    return {
      removeFromStack,
      delegateMethods(methods: SheetHandle) {
        delegated.current = methods;
      },
      close() {
        if (isIOS) {
          keyboard.dismiss();
        }
        // The component's handler may animate first, so it has to call removeFromStack itself when
        // done; until then the sheet stays in the list.
        if (delegated.current) {
          delegated.current.close();
        } else {
          removeFromStack();
        }
      },
    };
  }, [id, onClosed]);

  useImperativeHandle(ref, () => host, [host]);

  const context = useMemo(
    () => ({ ...measurements, ...host, isPresented }),
    [measurements, host, isPresented],
  );

  return (
    <ModalBehaviorContext value="sheet">
      <SheetInternalContext value={context}>
        <Component {...params} />
      </SheetInternalContext>
    </ModalBehaviorContext>
  );
}
