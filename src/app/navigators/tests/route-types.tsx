// Never run: `npm run check` fails when one of the mistakes below compiles.
import { Button } from '@verdane/uikit';
import type { Feature } from '@/navigation/feature';
import { navigate, push, reset } from '@/navigation/helpers';
import { late } from '@/navigation/late';
import { navigation, openSheet } from '@/navigation/navigation';
import { useNavigation } from '@/navigation/useNavigation';
import { useParams } from '@/navigation/useParams';
import { navigationPort, openSheetPort } from '@/wallet/ports';

const Titled = late(async () => ({ Titled: ({ title }: { title: string }) => title }), 'Titled');

export function Mistakes() {
  const nav = useNavigation();

  navigate('Send');
  // @ts-expect-error a misspelt name
  navigate('Sned');
  // @ts-expect-error a missing parameter
  push('Jetton');
  // @ts-expect-error a parameter of the wrong type
  navigation.push('Jetton', { jettonAddress: 1 });
  // @ts-expect-error a misspelt parameter
  nav.navigate('Send', { adress: '' });
  // @ts-expect-error parameters for a route that has none
  nav.openModal('Staking', { pool: '' });
  // @ts-expect-error a reset can't hand on parameters
  reset('Jetton');
  // @ts-expect-error a nested screen's missing parameter
  navigate('BrowserStack', { screen: 'Category' });
  // @ts-expect-error a listed sheet's wrong property
  void nav.replaceModal('/dev/sheets/short', { title: 1 });
  // @ts-expect-error a listed sheet's missing property
  openSheet('/dev/sheets/short');

  openSheet({ path: '/titled', component: Titled, params: { title: '' } });
  // @ts-expect-error a component's wrong property
  openSheet({ path: '/titled', component: Titled, params: { title: 1 } });
  // @ts-expect-error a component's missing property
  openSheet({ path: '/titled', component: Titled });

  // @ts-expect-error the engine is checked too
  openSheetPort.get()('/ledger-confrim');
  // @ts-expect-error
  navigationPort.get().navigate('Sned');

  useParams<'Jetton'>().jettonAddress satisfies string;
  // @ts-expect-error a parameter of another route
  useParams<'Jetton'>().ticker;

  // @ts-expect-error the kit's property can't hand on parameters
  return <Button title="" navigate="Jetton" />;
}

export const feature: Feature = {
  sheets: { '/dev/sheets/short': { component: Titled } },
  // @ts-expect-error the component needs what the route doesn't bring
  pages: { Jetton: { component: Titled } },
};
