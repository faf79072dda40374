/*
 * The index of the developers' pages: each row pairs a title with a route, and a tap navigates
 * there. A new page needs a row here besides its registered route.
 */
import { CellSection, CellSectionItem } from '@/legacy-uikit/CellSection';
import { Screen } from '@/legacy-uikit/Screen/Screen';
import { DevComponents } from '@/navigation/routes/names';
import { useNavigation } from '@/navigation/useNavigation';
import { DevScreen } from './DevScreen';

/**
 * The const assertion keeps each pair a tuple with its exact route, which navigate can check.
 * Routes double as React keys, so none may appear twice.
 */
const rows = [
  ['Sign Raw Examples', DevComponents.DevSignRawExamples],
  ['Deeplinks', DevComponents.DevDeeplinking],
  ['Typography', DevComponents.DevText],
  ['Toast', DevComponents.DevToast],
  ['Lists', DevComponents.DevListComponent],
  ['Wallet Store', DevComponents.DevWalletStore],
] as const;

export function DevComponentList() {
  const nav = useNavigation();
  return (
    <DevScreen title="UI Kit & other">
      <Screen.ScrollView>
        <CellSection>
          {rows.map(([title, route]) => (
            <CellSectionItem key={route} onPress={() => nav.navigate(route)}>
              {title}
            </CellSectionItem>
          ))}
        </CellSection>
      </Screen.ScrollView>
    </DevScreen>
  );
}
