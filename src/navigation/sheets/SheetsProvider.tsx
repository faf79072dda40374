import { type NavigationAction, StackActions } from '@react-navigation/native';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useCallback, useEffect, useRef, useState } from 'react';
import { type SheetHandle, SheetHost } from './SheetHost';
import { removeSheet, replaceSheet } from './sheet-list';
import type { SheetRouteParams, SheetsRouteName } from './types';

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
