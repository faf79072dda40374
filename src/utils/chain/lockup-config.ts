/** What the owner of a lockup wallet pastes to import it. */
export interface LockupConfig {
  wallet_type: 'lockup-0.1';
  workchain: 0 | -1;
  config_pubkey: string;
  /** A bag of cells in Base64. */
  allowed_destinations?: string;
}

function parseJson(text: string): Partial<Record<string, unknown>> | null {
  try {
    return JSON.parse(text.trim());
  } catch (error) {
    throw new Error(`Can't parse config: ${error instanceof Error ? error.message : error}`);
  }
}

/** Throws what the user reads when the text is no such configuration. */
export function parseLockupConfig(text: string) {
  const config = parseJson(text);
  if (config?.wallet_type !== 'lockup-0.1') {
    throw new Error('unsupported wallet_type');
  }
  if (!config.config_pubkey || typeof config.config_pubkey !== 'string') {
    throw new Error('Bad config');
  }
  if (config.workchain !== 0 && config.workchain !== -1) {
    throw new Error('workchain should be 0 or -1');
  }
  return config as unknown as LockupConfig;
}
