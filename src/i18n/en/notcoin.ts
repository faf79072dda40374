export const notcoin = {
  notcoin: {
    all: 'Exchange all in\u00a0Verdane\u00a0Pro',
    burn_not_available: {
      hours: 'Exchange will be available in %{count} hours',
      minutes: 'Exchange will be available in %{count} minutes',
      seconds: 'Exchange will be available in %{count} seconds',
    },
    count: 'Vouchers',
    count_max: 'Maximum 4 per exchange',
    exchange: 'Exchange\nvouchers to\u00a0NOT',
    exchange_all: 'Exchange all\nin\u00a0Verdane\u00a0Pro',
    exchange_subtitle: 'The vouchers are burned, and you receive Notcoin for them.',
    exchange_title: 'Exchange vouchers to\u00a0NOT',
    exchange_to_not: 'Exchange to\u00a0NOT',
    name: 'Notcoin',
    not_vouchers: 'NOT vouchers',
    open: 'Open',
    slogan: 'Tap the coin in Telegram',
    total_amount: 'You receive',
  },
};
