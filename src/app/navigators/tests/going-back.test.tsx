/*
 * Checks that goBack from useNavigation closes the screen it was taken from and nothing else.
 * TestScreen stands in for the screens and stores its navigation object under its route's name.
 * The tests open routes, call goBack on a stored object and compare the description of what is
 * left open.
 */
import { useRoute } from '@react-navigation/native';
import { act } from '@testing-library/react-native';
import { navigate } from '@/navigation/helpers';
import { useNavigation } from '@/navigation/useNavigation';
import type { PlainRouteName } from '@/utils/routes';
import { describeRoutes, renderTestApp } from './test-app';

/** That of each screen, by its name. */
const navigation: Record<string, ReturnType<typeof useNavigation>> = {};

/**
 * Entries stay after their screen has unmounted, which lets a test call goBack for a screen that
 * has already gone.
 */
function TestScreen() {
  navigation[useRoute().name] = useNavigation();
  return null;
}

const run = (step: () => void) => act(async () => step());

// Settings is the first screen of its stack, so the whole stack goes with it; Balances has nothing
// beneath it and stays.
test.each<[string, PlainRouteName[], string, string]>([
  ['the screen on top', ['Staking', 'Send'], 'Send', 'MainStack(Tabs(Balances) Staking)'],
  ['the stack of its first screen', ['Settings'], 'Settings', 'MainStack(Tabs(Balances))'],
  ['nothing that is beneath the tabs', [], 'Balances', 'MainStack(Tabs(Balances))'],
])('going back closes %s', async (_, opened, name, routes) => {
  await renderTestApp(undefined, TestScreen);
  for (const route of opened) await run(() => navigate(route));
  await run(() => navigation[name].goBack());
  expect(describeRoutes()).toBe(routes);
  // It has gone, and takes nothing else away.
  await run(() => navigation[name].goBack());
  expect(describeRoutes()).toBe(routes);
});

// The routes given are those while Send still lies on top: the covered screen stays open, even
// after being asked twice.
test.each<[string, PlainRouteName[], string]>([
  ['a page', ['BatterySend'], 'MainStack(Tabs(Balances)) BatterySend Send'],
  ['a screen', ['Staking'], 'MainStack(Tabs(Balances) Staking) Send'],
  ['the first screen of a stack', ['Settings'], 'MainStack(Tabs(Balances) SettingsStack(Settings)) Send'],
])('%s that goes back beneath another closes once that has gone', async (_, [name], routes) => {
  await renderTestApp(undefined, TestScreen);
  await run(() => navigate(name));
  await run(() => navigate('Send'));
  await run(() => navigation[name].goBack());
  await run(() => navigation[name].goBack());
  expect(describeRoutes()).toBe(routes);
  // Once Send has gone, the request made earlier takes effect without another call.
  await run(() => navigation.Send.goBack());
  expect(describeRoutes()).toBe('MainStack(Tabs(Balances))');
});
