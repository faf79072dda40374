export const news = {
  address_update: {
    first_option: 'UQ, for wallets. Coins stay at the address, even if the wallet has never been used.',
    learn_more: 'Learn\u00a0more',
    new_style: 'New address',
    notification_desc_did_change:
      'Your wallet address has been updated to the UQ format. The old address also continues to work.',
    notification_desc_will_change:
      'On October 5 your wallet address will update to the UQ format which is just better. The old address will also work. You don’t need to do anything.',
    old_style: 'Old address',
    post_dates:
      '\nOctober 5, 2023. Verdane shows your address in the UQ style.\n\nJanuary 1, 2024. Wallets and services on TON begin to follow the “bounceable” flag of the address that you send to.',
    post_published_date: 'Published: September 27, 2023',
    post_rest:
      'A TON address begins with a flag that tells the network what to do with coins that cannot be accepted.\n\nAn address that starts with EQ asks to send such coins back. That suits smart contracts, but a transfer to a new wallet would return as well.\n\nAn address that starts with UQ keeps the coins. That is what you expect from a wallet.\n\nSo each style has its purpose:\n',
    post_top:
      'Your wallet gets an address in a new style: it starts with UQ instead of EQ. The wallet, its keys and its balance stay the same, and the old address keeps working.',
    second_option: 'EQ, for smart contracts. Coins that the contract does not accept return to the sender.',
    title: 'Address Update',
    why_change: 'Why change?',
    your_wallet: 'Your wallet',
  },
  upgrade_to_w5: {
    about_button: 'About W5 Wallet',
    description: 'Pay the fees of USD₮ transfers in USD₮ with the new W5 wallet.',
    downgrade: 'Wallet v4R2',
    hide_button: 'Hide',
    settings: 'Wallet W5',
    title: 'Gasless Transfers',
    try_button: 'Try W5 Wallet',
  },
  w5_stories: {
    1: {
      description:
        'W5 increases the number of\u00a0simultaneous operations from 4\u00a0to\u00a0255, which can save on fee costs.',
      title: 'Up to 255 Operations in One Transaction',
    },
    2: {
      description: 'Send USDT without TON on your balance\u00a0— the fee is paid in USDT.',
      title: 'Gasless USDT Transfers',
    },
    3: {
      description: 'Your W5 wallet opens with the same 24 words\u00a0— there is nothing new to write down.',
      title: 'Recovery Phrase Does Not Change',
    },
    4: {
      button: 'Add W5 Wallet',
    },
  },
};
