export const exchange = {
  all_regions: 'All Regions',
  choose_country: {
    auto: 'Auto',
    cancel: 'Cancel',
    empty_placeholder: 'Your search returned no results',
    search: 'Search',
    title: 'Choose your country',
  },
  exchange: {
    not_exists: 'Invalid exchange ID',
    not_on_testnet: "TON can't be bought on testnet",
  },
  exchange_method_dont_show_again: 'Do not show again',
  exchange_method_open_warning: 'You are opening an external app not operated by Verdane.',
  exchange_modal: {
    buy: 'Buy',
    hide: 'Hide',
    sell: 'Sell',
    show_all: 'Show all',
  },
  exchange_other_ways: 'Other ways to buy or sell TON',
  exchange_telegram_bot: 'TELEGRAM BOT',
  exchange_title: 'Buy TON',
  nokyc: 'no KYC',
  region_nokyc: 'Neutral Waters',
};
