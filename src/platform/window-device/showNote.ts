const NOTE_MS = 4000;
const style = `position: fixed; z-index: 9999; left: 16px; right: 16px; bottom: 96px; padding: 12px 16px;
  border-radius: 12px; color: #10161f; background: #fff; box-shadow: 0 4px 24px rgb(0 0 0 / 0.4);
  font: 14px/20px system-ui, sans-serif; overflow-wrap: anywhere; pointer-events: none`;

/** Tells whoever looks at the app in a browser what a phone would do now, in another app. */
export function showNote(text: string): void {
  const note = document.createElement('div');
  note.ariaHidden = 'true';
  note.style.cssText = style;
  note.textContent = text;
  document.body.append(note);
  setTimeout(() => note.remove(), NOTE_MS);
}
