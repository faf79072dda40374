/** The current Unix time in whole seconds. */
export const getTimeSec = () => Math.floor(Date.now() / 1000);
