/** Text that anybody may have written, safe inside a page. */
export function escapeHtml(text: string): string {
  return text.replace(/[&<>"']/g, (letter) => `&#${letter.charCodeAt(0)};`);
}

/** For what a page asks to be signed: the network's clock may have been moved, and the wallet goes by it. */
const inFiveMinutes = `async function inFiveMinutes() {
  const { time } = await (await fetch('/v2/liteserver/get_time')).json();
  return time + 300;
}`;

/** A page for a phone's width. The body is trusted; put foreign text through `escapeHtml`. */
export function page(title: string, body: string, script = ''): string {
  return `<!doctype html>
<html lang="en">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${escapeHtml(title)}</title>
<style>
body { max-width: 30rem; margin: 0 auto; padding: 1.5rem 1rem; font: 1rem/1.5 system-ui, sans-serif; color: #1b1d22; }
h1 { font-size: 1.5rem; }
button, .button { display: block; box-sizing: border-box; width: 100%; margin: .75rem 0; padding: .9rem; border: 0;
  border-radius: .9rem; background: #1f6fd6; color: #fff; font: inherit; font-weight: 600; text-align: center;
  text-decoration: none; }
button.secondary, .button.secondary { background: #eceff4; color: #1b1d22; }
label { display: grid; grid-template-columns: 1fr auto; gap: .5rem; align-items: center; margin: .75rem 0;
  padding: .9rem; border-radius: .9rem; background: #f4f6f9; color: #5a6270; }
label > span { grid-column: 1 / -1; }
input, select, label output { min-width: 0; border: 0; background: none; color: #1b1d22; font: inherit; font-size: 1.25rem; }
[hidden] { display: none !important; }
img { border-radius: 1rem; }
td { padding: .3rem 1rem .3rem 0; vertical-align: top; }
pre { overflow: auto; font-size: .8rem; }
output { display: block; overflow-wrap: anywhere; color: #5a6270; }
</style>
<h1>${escapeHtml(title)}</h1>
<script>${inFiveMinutes}</script>
${body}
${script && `<script>${script}</script>`}
</html>
`;
}
