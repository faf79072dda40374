import { setTimeout as sleep } from 'node:timers/promises';
import { type App, type LaunchOptions, launch } from './host/launch';
import { listOwnModules } from './host/source-map';
import type { Disk } from './host/types';
import type { Name } from './native/screen';

/** Long, for busy machines; only a failing story waits that long. */
const TIMEOUT_MS = 60_000;
const POLL_MS = 50;
/** A user doesn't tap a screen that is still coming in, and the app may ignore such a tap. */
const SETTLE_MS = 400;

/** What a story does with the phone. Views are named by their text, label or placeholder. */
export class Phone {
  readonly disk: Disk = { storage: new Map(), keychain: new Map() };
  private app: App | undefined;

  constructor(private readonly options: Omit<LaunchOptions, 'disk' | 'startsLocked'>) {}

  get platform() {
    return this.options.platform;
  }

  /** The played native halves: their exports, by the file's name. */
  get native() {
    return this.running.modules;
  }

  launch({ startsLocked = false } = {}) {
    console.log(startsLocked ? '  launch, locked' : '  launch');
    this.app = launch({ ...this.options, disk: this.disk, startsLocked });
  }

  /** Only what is on the disk outlives this. */
  async restart(how?: { startsLocked: boolean }) {
    await this.settle();
    this.running.close();
    this.launch(how);
  }

  async see(name: Name) {
    console.log(`  see ${name}`);
    await this.until(`the text ${name}`, () => this.running.screen.shows(name));
  }

  async tap(name: Name) {
    console.log(`  tap ${name}`);
    await this.settle();
    const button = await this.until(`an enabled button ${name} that a finger can reach`, () =>
      this.running.screen.findButton(name),
    );
    await button.press();
  }

  async type(name: Name, text: string) {
    console.log(`  type ${text}`);
    await this.settle();
    const field = await this.until(`the field ${name}`, () => this.running.screen.findField(name));
    await field.enter(text);
  }

  /** Waits for what is no view: a copied text, a message on the chain… Throws if it doesn't come. */
  async until<Found>(what: string, find: () => Found): Promise<NonNullable<Awaited<Found>>> {
    for (const end = Date.now() + TIMEOUT_MS; Date.now() < end; await sleep(POLL_MS)) {
      const found = await find();
      if (found) return found;
    }
    throw new Error(`Never saw ${what}. The screen shows: ${this.readTexts()}`);
  }

  /** Runs every module of ours, also those of screens that no story opens. */
  runOwnModules() {
    console.log('  run all modules');
    this.running.bundle.runModules(listOwnModules(this.options.bundle));
  }

  /** Resolves when the view first shows, with the bytes of the script that has run by then. */
  weighScriptBefore(name: Name) {
    return this.running.bundle.weighScriptBefore(name);
  }

  close() {
    this.running.close();
  }

  /** All texts on the screen; print them while you write a story. */
  readTexts() {
    return this.running.screen.texts().join(' | ');
  }

  private get running(): App {
    if (!this.app) throw new Error('Launch the app first');
    return this.app;
  }

  private async settle() {
    await this.until('a screen at rest', async () => {
      const before = this.readTexts();
      await sleep(SETTLE_MS);
      return this.readTexts() === before;
    });
    const cut = this.running.screen.cutTexts();
    if (cut.length > 0) throw new Error(`Cut away entirely: ${cut.join(' | ')}`);
  }
}
