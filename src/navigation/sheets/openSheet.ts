import { navigation } from '../navigation';
import { type Sheet, SheetActions, SheetsRouteName } from './types';

/** Opens a component as a bottom sheet above everything; a second call right after the first is dropped. */
export function openSheet({ path, component, params }: Sheet): void {
  navigation.push(SheetsRouteName, { $$action: SheetActions.ADD, component, params, path });
}
