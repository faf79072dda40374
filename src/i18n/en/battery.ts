/**
 * Holds the English battery texts, nested so that the path to a text is its translation key. An
 * object whose keys are all plural categories counts as one text: `battery.packages.subtitle`
 * gives "1 charge" for a count of 1 and "5 charges" for 5, and without a numeric count the key
 * itself is shown. The name "other" alone doesn't make a plural: under `recharge_by_crypto` it is
 * a namespace with a title and subtitle. Placeholders such as %{symbol} must match the names of
 * the values passed, since an unmatched one becomes empty text.
 */
export const battery = {
  battery: {
    description: {
      empty: 'Swap via Verdane, send tokens and NFTs.',
      other: {
        one: '%{count} charge',
        other: '%{count} charges',
      },
    },
    invalid_promocode: 'The entered code is not valid',
    max_input_amount: 'Max input amount is %{amount}',
    other_ways: {
      by_crypto: {
        title: 'Recharge with %{symbol}',
      },
      gift: {
        subtitle: 'Share with friends',
        title: 'Battery Gift',
      },
    },
    packages: {
      disclaimer: 'One charge covers the average transaction fee. Some transactions may cost more.',
      nothing_to_restore: 'Nothing to restore',
      refused: 'Your purchase was not accepted. Ask the app store for a refund.',
      restore: 'Restore Purchases',
      subtitle: {
        one: '%{count} charge',
        other: '%{count} charges',
      },
      title: {
        large: 'Large',
        medium: 'Medium',
        small: 'Small',
      },
    },
    please_wait: 'Battery will charge in a few minutes',
    promocode: {
      apply: 'Apply',
      placeholder: 'Promo Code',
      success: 'Your battery is charged',
      title: 'Promo Code',
    },
    recharge_by_crypto: {
      continue: 'Continue',
      other: {
        subtitle: 'Enter amount manually',
        title: 'Other',
      },
      title: 'Recharge',
      title_gift: 'Gift',
      tokens: 'Tokens',
    },
    refilled: 'Battery refilled',
    refund: {
      subtitle: 'Recharges and refunds',
      title: 'Charge History',
    },
    send_widget: {
      battery: 'Battery',
    },
    settings: 'Battery',
    title: 'Verdane Battery',
    transactions: {
      charges_per_action: {
        one: '≈ %{count} charge per %{transactionName}',
        other: '≈ %{count} charges per %{transactionName}',
      },
      description: 'Selected transactions will be paid by Verdane Battery.',
      settings: 'Battery Settings',
      supported: 'Supported transactions',
      title: 'Transactions',
      type: {
        swap: 'swap',
        transfer: 'transfer',
      },
      types: {
        jetton: 'token transfers',
        nft: 'NFT transfers',
        swap: 'swaps via Verdane',
      },
      will_be_paid: 'Will be paid: %{enabledTransactions}',
    },
  },
};
