import { Executor } from '@ton/sandbox';
import { slimConfig } from '@ton/sandbox/dist/config/slimConfig';

/** Mainnet's gas prices, fees and limits. The machine parses it at every run, so it holds nothing else. */
export const chainConfig = slimConfig;

let machine: Promise<Executor> | undefined;

/**
 * Runs the virtual machine, which all chains of this process share: it keeps nothing between runs. A run that
 * breaks off leaves it unusable, so the next one gets a new machine.
 */
export async function execute<T>(run: (executor: Executor) => Promise<T>): Promise<T> {
  machine ??= Executor.create();
  const current = machine;
  try {
    return await run(await current);
  } catch (error) {
    if (machine === current) machine = undefined;
    throw error;
  }
}
