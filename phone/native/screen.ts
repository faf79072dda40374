import { isEmpty, listDrawn, touchedView } from './drawn';
import { isGestureButton, pressGestureButton } from './gestures';
import { host } from './host';
import { later } from './runtime';
import { ancestryOf, emit, isField, isText, measure, textOf, type View, type ViewNode } from './views';

// What a user sees and touches. Views are named by their text or label.

export type Name = string | RegExp;

/** What lies on top comes last. */
const shownNodes = () => listDrawn().flatMap(({ node, isSkipped }) => (isSkipped ? [] : node));

const namesOf = (node: ViewNode) =>
  [isText(node) && textOf(node), node.props.accessibilityLabel, node.props.placeholder].filter(
    (name) => typeof name === 'string',
  );

function find(wanted: Name, isOfKind: (node: ViewNode) => boolean = () => true): View | undefined {
  const matches = (name: string) => (typeof wanted === 'string' ? name === wanted : wanted.test(name));
  return shownNodes().findLast((node) => isOfKind(node) && namesOf(node).some(matches))?.view;
}

/** A touch goes to the innermost gesture button or React responder. */
const takesTouches = (view: View) =>
  isGestureButton(view) || Boolean(view.fiber?.memoizedProps.onStartShouldSetResponder);

/** What a screen reader offers where a finger would have to slide. */
const canBeActivated = ({ node }: View) => {
  const actions = node.props.accessibilityActions;
  return Array.isArray(actions) && actions.some(({ name }) => name === 'activate');
};

const targetOf = (view: View) => ancestryOf(view).find((each) => takesTouches(each) || canBeActivated(each));

async function press(view: View) {
  const target = targetOf(view);
  if (target && !takesTouches(target)) {
    return later(() => emit(target, 'AccessibilityAction', { actionName: 'activate' }));
  }
  if (target && isGestureButton(target)) return pressGestureButton(target);
  const { pageX, pageY } = measure(view);
  const touch = { identifier: 0, target: view.tag, pageX, pageY, locationX: 0, locationY: 0 };
  const createEvent = () => ({ ...touch, timestamp: host.now(), changedTouches: [touch] });
  await later(() => emit(view, 'TouchStart', { ...createEvent(), touches: [touch] }));
  await later(() => emit(view, 'TouchEnd', { ...createEvent(), touches: [] }));
}

async function enter(view: View, text: string) {
  view.edits = (view.edits ?? 0) + 1;
  await later(() => emit(view, 'Focus'));
  await later(() => emit(view, 'Change', { text, eventCount: view.edits }));
}

const isDisabled = ({ node }: View) =>
  (node.props.accessibilityState as { disabled?: boolean } | undefined)?.disabled === true;

export const texts = () => shownNodes().filter(isText).map(textOf);

export const shows = (name: Name) => find(name) !== undefined;

/** The texts of which a phone shows nothing, though they are there to be read. */
export const cutTexts = () =>
  listDrawn().flatMap(({ node, area, isSkipped }) =>
    isText(node) && !isSkipped && isEmpty(area) && textOf(node).trim() ? textOf(node) : [],
  );

/** What a finger would press: nothing if the view has no size, is cut away, or lies under another. */
export function findButton(name: Name) {
  const view = find(name);
  if (!view || ancestryOf(view).some(isDisabled)) return undefined;
  const touched = touchedView(view);
  return touched && targetOf(touched) === targetOf(view) ? { press: () => press(view) } : undefined;
}

export function findField(name: Name) {
  const view = find(name, isField);
  return view && { enter: (text: string) => enter(view, text) };
}
