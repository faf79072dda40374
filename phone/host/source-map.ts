import { readFileSync } from 'node:fs';
import { SourceMap } from 'node:module';

// What the bundle's source map tells: where a place in the minified script comes from.

const MAX_FRAMES = 15;

/** Resolves a place, counted from 0, to the file and to line and column, counted from 1. */
function readSourceMap(bundle: string) {
  const map = new SourceMap(JSON.parse(readFileSync(`${bundle}.map`, 'utf8')));
  return (line: number, column: number) => {
    const entry = map.findEntry(line, column);
    // An unmapped place gets the entry before it; one that comes from no source has none, whatever the types say.
    if (!('originalSource' in entry) || entry.generatedLine !== line) return undefined;
    if (!entry.originalSource) return undefined;
    const file = entry.originalSource.replace(/^\//, '');
    return { file, place: `${file}:${entry.originalLine + 1}:${entry.originalColumn + 1}` };
  };
}

/** An error in words. Its stack leads to the sources instead of the bundle. */
export function describeFault(error: unknown, bundle: string): string {
  // An error of the phone's context isn't an instance of ours.
  const stack = (error as Error | undefined)?.stack ?? String(error);
  if (!stack.includes(bundle)) return stack;
  const resolve = readSourceMap(bundle);
  const isFrame = (line: string) => /^\s+at /.test(line);
  const lines = stack.split('\n');
  const frames = lines.filter(isFrame).slice(0, MAX_FRAMES);
  const resolved = frames.map((frame) =>
    frame.replace(/\(?(\/[^\s:]+):(\d+):(\d+)\)?$/, (original, file, line, column) => {
      const source = file === bundle ? resolve(Number(line) - 1, Number(column) - 1) : undefined;
      return source ? `(${source.place})` : original;
    }),
  );
  return [...lines.filter((line) => !isFrame(line)), ...resolved].join('\n');
}

/** In columns: not every place in a module comes from its source. */
const SAMPLE_DISTANCE = 20;

/** The numbers of all modules that don't come from a package. */
export function listOwnModules(bundle: string): number[] {
  const resolve = readSourceMap(bundle);
  function isOwn(script: string, firstLine: number) {
    for (const [index, line] of script.split('\n').entries()) {
      for (let column = 0; column < line.length; column += SAMPLE_DISTANCE) {
        const source = resolve(firstLine + index, column);
        if (source) return /^(src|uikit)\//.test(source.file);
      }
    }
    return false;
  }

  const own: number[] = [];
  let firstLine = 0;
  for (const script of readFileSync(bundle, 'utf8').split(/^(?=__d\()/m)) {
    const [, id] = /\},(\d+),\[[\d,]*\]\);$/m.exec(script) ?? [];
    if (id && isOwn(script, firstLine)) own.push(Number(id));
    firstLine += script.split('\n').length - 1;
  }
  if (own.length === 0) throw new Error(`No module of ours was found in ${bundle}`);
  return own;
}
