import { spawn } from 'node:child_process';
import { readdirSync, rmSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import { join, parse, relative } from 'node:path';
import { ensureChromium } from '../scripts/lib/chromium.mjs';
import { ensurePhoneApp } from '../scripts/lib/phone-app.mjs';
import { platforms } from './host/types';

// Plays the stories, each in a process of its own: "npm run phone -- android send" names a platform and a story.
// With "pictures" among the names, each screen on the way is drawn.

/** Each takes about half a gigabyte and, while the app starts, more than one core. */
const MAX_AT_ONCE = Math.max(1, Math.floor(availableParallelism() / 2));

interface Run {
  platform: string;
  story: string;
}

const PICTURES = 'pictures';
const picturesOf = (story: string) => join(__dirname, '../dist', PICTURES, story);

const names = process.argv.slice(2);
const withPictures = names.includes(PICTURES);

const allStories = readdirSync(join(__dirname, 'stories')).map((file) => parse(file).name);

/** What is named, or all of a kind if none of it is. */
function choose(names: string[]): Run[] {
  const unknown = names.filter((name) => ![...platforms, ...allStories, PICTURES].includes(name));
  if (unknown.length > 0) {
    throw new Error(
      `There is no "${unknown[0]}". Platforms: ${platforms.join(', ')}. Stories: ${allStories.join(', ')}.`,
    );
  }
  const pick = (kind: readonly string[]) => {
    const picked = kind.filter((name) => names.includes(name));
    return picked.length > 0 ? picked : kind;
  };
  return pick(allStories).flatMap((story) => pick(platforms).map((platform) => ({ platform, story })));
}

/** Resolves with whether it passed. What it printed shows only if it failed, or while it runs alone. */
function play({ platform, story }: Run, bundle: string, isAlone: boolean): Promise<boolean> {
  const start = Date.now();
  const pictures = withPictures ? [join(picturesOf(story), platform)] : [];
  const child = spawn(
    process.execPath,
    ['--import', 'tsx', join(__dirname, 'play.ts'), platform, story, bundle, ...pictures],
    {
      stdio: isAlone ? 'inherit' : ['ignore', 'pipe', 'pipe'],
    },
  );
  let output = '';
  for (const stream of [child.stdout, child.stderr]) stream?.on('data', (chunk) => (output += chunk));
  return new Promise((resolve) =>
    child.on('close', (status) => {
      const passed = status === 0;
      const seconds = Math.round((Date.now() - start) / 1000);
      console.log(`${passed ? '✓' : '✗'} ${story} on ${platform} (${seconds} s)`);
      if (!passed && !isAlone) console.log(output);
      resolve(passed);
    }),
  );
}

async function main() {
  const runs = choose(names);
  const stories = new Set(runs.map(({ story }) => story));
  if (withPictures) {
    await ensureChromium();
    for (const story of stories) rmSync(picturesOf(story), { recursive: true, force: true });
  }
  const bundles: Record<string, string> = {};
  for (const { platform } of runs) bundles[platform] ??= await ensurePhoneApp(platform);
  const waiting = [...runs];
  let failures = 0;
  async function playNext() {
    for (let run = waiting.shift(); run; run = waiting.shift()) {
      if (!(await play(run, bundles[run.platform], runs.length === 1))) failures++;
    }
  }
  await Promise.all(Array.from({ length: MAX_AT_ONCE }, playNext));
  if (withPictures) {
    const { joinPictures } = await import('./host/camera');
    for (const story of stories) {
      await joinPictures(picturesOf(story));
      console.log(`See ${relative(process.cwd(), picturesOf(story))}`);
    }
  }
  process.exit(failures === 0 ? 0 : 1);
}

main().catch((error: Error) => {
  console.error(error.message);
  process.exit(1);
});
