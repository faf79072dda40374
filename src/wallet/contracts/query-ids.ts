/** Query identifiers connect a message with what it sets off. The upper half tells what this app sent it for. */
function createQueryId(kind: bigint) {
  const [random] = crypto.getRandomValues(new Uint32Array(1));
  return (kind << 32n) | BigInt(random);
}

export const getWalletQueryId = () => createQueryId(0x546de4efn);
export const getMigrationQueryId = () => createQueryId(0x93b5fcdfn);
