import { defaultConfig, Executor } from '@ton/sandbox';

/** The main network's configuration: gas prices, fees, limits. */
export const chainConfig = defaultConfig;

let executor: Promise<Executor> | undefined;

/** The virtual machine. It keeps nothing between runs, so all chains of this process share one. */
export function loadExecutor(): Promise<Executor> {
  executor ??= Executor.create();
  return executor;
}
