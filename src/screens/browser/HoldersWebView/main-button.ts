/*
 * Holds the state of a button that a web page steers through posted commands. The reducer takes
 * the part of the command's name after the first dot, looks it up in a table of operations, and
 * merges the fields that the entry returns into a copy of the state. Parameters sent by the page
 * are checked one by one, so a bad value is dropped while its valid neighbours still apply.
 */
import { processColor } from 'react-native';
import * as v from 'valibot';

/**
 * processColor gives null or undefined for text that it can't read as a colour, and the loose
 * comparison rejects both.
 */
const color = v.pipe(
  v.string(),
  v.check((text) => processColor(text) != null),
);

/** What the page may set of the button. A colour that it leaves out is the theme's. */
const parameters = {
  text: v.string(),
  textColor: color,
  color,
  disabledColor: color,
  isVisible: v.boolean(),
  isActive: v.boolean(),
  isProgressVisible: v.boolean(),
};

export interface MainButtonState {
  text: string;
  textColor?: string;
  color?: string;
  disabledColor?: string;
  isVisible: boolean;
  isActive: boolean;
  isProgressVisible: boolean;
  /** Whether the page listens. */
  isHeard: boolean;
}

export const initialMainButton: MainButtonState = {
  text: '',
  isVisible: false,
  isActive: false,
  isProgressVisible: false,
  isHeard: false,
};

export interface PageCommand {
  id?: number;
  data: { name: string; args?: unknown };
}

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null;

/** The valid ones of the page's parameters. */
const readParameters = (args: unknown): Partial<MainButtonState> =>
  Object.fromEntries(
    Object.entries(parameters).flatMap(([name, schema]) =>
      isRecord(args) && v.is(schema, args[name]) ? [[name, args[name]]] : [],
    ),
  );

const changes: Record<string, (command: PageCommand) => Partial<MainButtonState>> = {
  show: () => ({ isVisible: true }),
  hide: () => ({ isVisible: false }),
  enable: () => ({ isActive: true }),
  disable: () => ({ isActive: false }),
  showProgress: () => ({ isProgressVisible: true }),
  hideProgress: () => ({ isProgressVisible: false }),
  setParams: ({ data }) => readParameters(data.args),
  setText: ({ data }) =>
    isRecord(data.args) && typeof data.args.text === 'string' ? { text: data.args.text } : {},
  // Only a command that carries an id marks the button as heard; a bare "main-button.onClick"
  // changes no field.
  onClick: ({ id }) => (id === undefined ? {} : { isHeard: true }),
};

export const isMainButtonCommand = ({ data }: PageCommand) => data.name.includes('main-button');

/** An operation that the button doesn't know changes nothing. */
export function reduceMainButton(state: MainButtonState, command: PageCommand): MainButtonState {
  const operation = command.data.name.split('.')[1] ?? '';
  // The name comes from the page, so only own keys count: "main-button.toString" would otherwise
  // find the function inherited from Object.prototype and call it.
  return Object.hasOwn(changes, operation) ? { ...state, ...changes[operation]?.(command) } : state;
}
