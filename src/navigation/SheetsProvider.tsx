import {
  type NavigationAction,
  NavigationRouteContext,
  StackActions,
  useRoute,
} from '@react-navigation/native';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { ModalBehaviorContext, SheetInternalContext, useSheetMeasurements } from '@verdane/uikit';
import { type Ref, useCallback, useEffect, useImperativeHandle, useMemo, useRef, useState } from 'react';
import { keyboard } from '@/platform/views/keyboard';
import { isIOS } from '@/utils/appearance/scaling';
import type { Sheet, SheetRouteParams, SheetsRouteName } from './actions';
import { noteClosing } from './open-requests';

interface SheetItem extends Sheet {
  id: number;
  /** False while the sheet waits for the one that it replaces to leave. */
  isPresented: boolean;
}

let lastId = 0;

/** Puts a sheet in the place of the present one. Of several that wait for that, the newest gets it. */
function replaceSheet(sheets: readonly SheetItem[], { path, component, params }: Sheet): SheetItem[] {
  const presented = sheets.filter((item) => item.isPresented);
  lastId += 1;
  return [...presented, { path, component, params, id: lastId, isPresented: presented.length === 0 }];
}

/** The sheet that waited for the removed one is presented. */
function removeSheet(sheets: readonly SheetItem[], id: number): SheetItem[] {
  return sheets.filter((item) => item.id !== id).map((item) => ({ ...item, isPresented: true }));
}

type SheetsProviderProps = NativeStackScreenProps<
  { [Name in typeof SheetsRouteName]: SheetRouteParams },
  typeof SheetsRouteName
>;

/** Whether the action takes one step back, as the back button does. */
function isStepBack({ type, payload }: NavigationAction): boolean {
  return (
    type === 'GO_BACK' ||
    (type === 'POP' && payload !== undefined && 'count' in payload && payload.count === 1)
  );
}

/** The sheet of one route entry and, while that closes, the one that takes its place. */
export function SheetsProvider({ route, navigation }: SheetsProviderProps) {
  const { key, params } = route;
  const [sheets, setSheets] = useState(() => replaceSheet([], params));
  const opened = useRef(params);
  const showing = useRef<SheetHandle>(null);
  const mayLeave = useRef(false);

  // New parameters of the same entry are the next sheet.
  useEffect(() => {
    if (opened.current !== params) {
      opened.current = params;
      setSheets((current) => replaceSheet(current, params));
      showing.current?.close();
    }
  }, [params]);

  const handleClosed = useCallback((id: number) => {
    mayLeave.current = false;
    setSheets((current) => removeSheet(current, id));
  }, []);

  useEffect(() => {
    if (sheets.length === 0) {
      mayLeave.current = true;
      // This entry and no other: a screen may have been opened above it while the sheet went down.
      navigation.dispatch((state) => ({ ...StackActions.pop(), source: key, target: state.key }));
    }
  }, [sheets, navigation, key]);

  // A step back closes the sheet with its animation; a second one doesn't wait for that.
  useEffect(
    () =>
      navigation.addListener('beforeRemove', (event) => {
        if (isStepBack(event.data.action) && !mayLeave.current) {
          event.preventDefault();
          mayLeave.current = true;
          showing.current?.close();
        }
      }),
    [navigation],
  );

  return sheets.map((sheet) => (
    <SheetHost
      key={sheet.id}
      ref={sheet.isPresented ? showing : undefined}
      sheet={sheet}
      onClosed={handleClosed}
    />
  ));
}

interface SheetHandle {
  close(): void;
}

interface SheetHostProps {
  sheet: SheetItem;
  ref?: Ref<SheetHandle>;
  onClosed(id: number): void;
}

/** Draws one sheet and connects it with the route that it lives in. */
function SheetHost({ sheet, ref, onClosed }: SheetHostProps) {
  const { id, path, isPresented, component: Component, params } = sheet;
  const measurements = useSheetMeasurements();
  const delegated = useRef<SheetHandle>(null);
  const { key } = useRoute();

  const host = useMemo(() => {
    const removeFromStack = () => onClosed(id);
    return {
      removeFromStack,
      delegateMethods(methods: SheetHandle) {
        delegated.current = methods;
      },
      close() {
        noteClosing(key);
        if (isIOS) {
          keyboard.dismiss();
        }
        if (delegated.current) {
          delegated.current.close();
        } else {
          removeFromStack();
        }
      },
    };
  }, [id, key, onClosed]);

  useImperativeHandle(ref, () => host, [host]);

  const context = useMemo(
    () => ({ ...measurements, ...host, isPresented }),
    [measurements, host, isPresented],
  );

  // To the sheet the route is its own, also while the entry has passed on to the next sheet.
  const route = useMemo(() => ({ key, name: path, params }), [key, path, params]);

  return (
    <ModalBehaviorContext value="sheet">
      <SheetInternalContext value={context}>
        <NavigationRouteContext value={route}>
          <Component {...params} />
        </NavigationRouteContext>
      </SheetInternalContext>
    </ModalBehaviorContext>
  );
}
