const colours = { debug: 90, info: 92, warn: 93, error: 91 };
type Level = keyof typeof colours;

export interface NamedLogger extends Record<Level, (...values: unknown[]) => void> {
  /** A logger whose lines begin with the name. */
  extend(name: string): NamedLogger;
}

let nameWidth = 0;

function createLogger(name = ''): NamedLogger {
  nameWidth = Math.max(nameWidth, name.length);

  const printAt =
    (level: Level) =>
    async (...values: unknown[]) => {
      const time = new Date().toTimeString().slice(0, 8);
      // The caller's work goes first.
      await null;
      const start = name ? `${time} ${name.padEnd(nameWidth)} |` : `${time} |`;
      console.log(`\x1b[${colours[level]}m${start}`, ...values, '\x1b[0m');
    };

  return {
    debug: printAt('debug'),
    info: printAt('info'),
    warn: printAt('warn'),
    error: printAt('error'),
    extend: createLogger,
  };
}

/** Prints to the console, and so into the phone's log: keys, phrases and tokens don't belong here. */
export const logger = createLogger();

export const Logger = {
  /** What went wrong, for the state of a manager; null when nothing did. */
  getErrorMessage(error: unknown): string | null {
    if (error instanceof Error) {
      return `Error: ${error.message}`;
    }
    if (!error) {
      return null;
    }
    try {
      return JSON.stringify(error) ?? 'Unknown';
    } catch {
      return 'Unknown';
    }
  },
};
