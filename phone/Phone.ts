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
const ANIMATION_MS = 600;

interface PhoneOptions extends Omit<LaunchOptions, 'disk' | 'startsLocked'> {
  /** Takes a picture of each screen, which bears the name of the step that led there. */
  camera?(app: App, name: string): Promise<void>;
}

/** What a story does with the phone. Views are named by their text, label or placeholder. */
export class Phone {
  readonly disk: Disk = { storage: new Map(), keychain: new Map() };
  private app: App | undefined;
  private readonly steps: string[] = [];
  private textsInPicture = '';

  constructor(private readonly options: PhoneOptions) {}

  get platform() {
    return this.options.platform;
  }

  /** The played native halves: their exports, by the file's name. */
  get native() {
    return this.running.modules;
  }

  launch({ startsLocked = false } = {}) {
    console.log(startsLocked ? '  launch, locked' : '  launch');
    this.steps.push('launch');
    this.app = launch({ ...this.options, disk: this.disk, startsLocked });
  }

  /** Only what is on the disk outlives this. */
  async restart(how?: { startsLocked: boolean }) {
    await this.settle();
    await this.takePicture();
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
    await this.takePicture();
    this.steps.push(String(name));
    await button.press();
  }

  async type(name: Name, text: string) {
    console.log(`  type ${text}`);
    await this.settle();
    const field = await this.until(`the field ${name}`, () => this.running.screen.findField(name));
    await this.takePicture();
    this.steps.push(text);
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

  /** Does so where pictures are wanted. Steps that change no text, such as a passcode's digits, share one. */
  async takePicture() {
    if (!this.options.camera) return;
    await sleep(ANIMATION_MS);
    const texts = this.readTexts();
    if (texts === this.textsInPicture) return;
    this.textsInPicture = texts;
    const number = String(this.steps.length).padStart(2, '0');
    const step = String(this.steps.at(-1)).replace(/[^\p{L}\p{N}]+/gu, ' ');
    await this.options.camera(this.running, `${number} ${step.trim()}`);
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
    // While something opens or closes, its texts may have no room.
    const readCutTexts = () => this.running.screen.cutTexts().join(' | ');
    await this.until('room for all texts', () => !readCutTexts()).catch(() => {
      throw new Error(`Cut away entirely: ${readCutTexts()}`);
    });
  }
}
