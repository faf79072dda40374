/*
 * Shows alerts and action sheets in a browser as modal dialog elements. `show` adds the style
 * sheet on its first call, builds the dialog, keeps Escape from closing it and opens it. A click
 * on a button closes and removes the dialog, then calls that button's handler.
 */
import type { AlertButton, Alerts } from './alerts';

const css = `
  .system-alert { width: 280px; box-sizing: border-box; padding: 20px 16px 12px; border: 0; border-radius: 16px;
    color: #10161f; background: #fff; font: 16px/24px system-ui, sans-serif; text-align: center; }
  .system-alert::backdrop { background: rgb(0 0 0 / 0.5); }
  .system-alert h2 { margin: 0; font-size: 17px; }
  .system-alert p { margin: 8px 0 0; white-space: pre-line; overflow-wrap: break-word; }
  .system-alert div { display: grid; margin-top: 16px; }
  .system-alert button { padding: 10px; border: 0; border-radius: 8px; background: none; color: #0a63c9;
    font: inherit; cursor: pointer; }
  .system-alert button:hover { background: rgb(0 0 0 / 0.05); }
  .system-alert .cancel { font-weight: 600; }
  .system-alert .destructive { color: #c9201f; }
`;

let isStyled = false;
/**
 * Numbers the headings, so that dialogs open at the same time have different ids for their ARIA
 * references.
 */
let count = 0;

function create<K extends keyof HTMLElementTagNameMap>(tag: K, text = ''): HTMLElementTagNameMap[K] {
  const element = document.createElement(tag);
  // Set as text, so angle brackets in a title or message are shown and not parsed as HTML.
  element.textContent = text;
  return element;
}

function createDialog(title: string, message: string | undefined, buttons: readonly AlertButton[]) {
  const dialog = create('dialog');
  dialog.className = 'system-alert';
  dialog.setAttribute('role', 'alertdialog');
  const heading = create('h2', title);
  heading.id = `system-alert-${++count}`;
  dialog.setAttribute('aria-labelledby', heading.id);
  dialog.append(heading);
  if (message) {
    const description = create('p', message);
    description.id = `${heading.id}-message`;
    dialog.setAttribute('aria-describedby', description.id);
    dialog.append(description);
  }
  const row = create('div');
  for (const { text, style = 'default', onPress } of buttons) {
    const button = create('button', text);
    button.type = 'button';
    // The style doubles as the class name: `cancel` and `destructive` have rules in the sheet
    // above, `default` has none.
    button.className = style;
    button.addEventListener('click', () => {
      // The dialog is gone before the handler runs, so the handler can show another one.
      dialog.close();
      dialog.remove();
      onPress?.();
    });
    row.append(button);
  }
  dialog.append(row);
  return dialog;
}

export const alerts: Alerts = {
  show(title, message, buttons) {
    if (!isStyled) {
      document.head.append(create('style', css));
      isStyled = true;
    }
    // An empty list gets the OK button too, as a dialog without buttons would leave the user no
    // way to close it.
    const dialog = createDialog(title, message, buttons?.length ? buttons : [{ text: 'OK' }]);
    // The question waits for an answer: Escape closes it no more than a tap beside it.
    dialog.addEventListener('keydown', (event) => {
      if (event.key === 'Escape') {
        event.preventDefault();
      }
    });
    // Keeps the key from the window's `keyup` listener, which would take Escape for the back
    // button.
    dialog.addEventListener('keyup', (event) => event.stopPropagation());
    // `showModal` throws for an element outside the document, so this comes first.
    document.body.append(dialog);
    dialog.showModal();
  },
  showActionSheet: (title, options) => alerts.show(title, undefined, options),
};
