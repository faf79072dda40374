const refused = ['javascript:', 'vbscript:', 'data:', 'blob:', 'file:', 'content:'];

/** Links come from other apps and from pages: none may run a script or reach into the phone's files. */
export function assertOpenable(url: string): void {
  const scheme = url.trimStart().toLowerCase();
  if (refused.some((beginning) => scheme.startsWith(beginning))) {
    throw new Error(`Links of this kind are never opened: ${url.slice(0, 100)}`);
  }
}
