/** The developer's sheets, and the first of them as a page of its own. */
export const DevSheetPaths = {
  Short: '/dev/sheets/short',
  Long: '/dev/sheets/long',
  Form: '/dev/sheets/form',
  Page: '/dev/sheets/page',
  Stories: '/dev/sheets/stories',
} as const;
