import type { Localnet } from '../localnet/server';
import type { Phone } from './Phone';

/** What a file in `stories` exports as `story`. */
export type Story = (setting: { phone: Phone; localnet: Localnet }) => Promise<void>;
