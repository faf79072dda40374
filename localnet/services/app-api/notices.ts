/** What the wallet tab shows in a banner until the user closes it. */
export const notices = [
  {
    id: 'local-network',
    mode: 'neutral',
    title: 'Local network',
    caption: 'Everything works as on the real one, but the money is worth nothing.',
    isPersistenceHide: true,
  },
];
