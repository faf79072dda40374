export const requests = {
  about_risk_modal: {
    description:
      'This is the total value that may leave your wallet in the worst case. Confirm only if you trust the app.',
    description_with_nft:
      'This is the total value that may leave your wallet in the worst case, NFTs included. Confirm only if you trust the app.',
  },
  confirmSendModal: {
    network_fee: 'Network fee',
    refund: 'Refund',
    title: 'Confirm Action',
    to_your_address: 'To your address',
    total_risk: 'Total: %{totalAmount}',
    transaction_type: {
      burn: 'Burn',
      receive: 'Receive',
      send: 'Send',
    },
    wallet: 'Wallet:',
    will_be_paid_with_battery: 'Will be paid with Battery',
  },
  sign_raw: {
    about_risk: 'About the total',
    attached: 'May not come back',
    changes_domain: 'Renews or changes your domain',
    comment: 'Comment: %{comment}',
    contradicted:
      'Two sources disagree on a token in this request, so its amount may be wrong. Nothing can be signed.',
    deploys: 'Deploys a contract',
    emulation_error: 'Emulation error: %{reason}',
    expected: 'Expected result',
    hide_addresses: 'Hide full addresses',
    invalid_request: 'Operation error, please make sure the params is correct',
    may_move: 'Can move your %{asset}',
    partly_sent: 'Sending stopped after %{sent} of %{total} messages. Check your history.',
    show_addresses: 'Show full addresses',
    unknown_fee: 'Unknown',
    unknown_recipient: 'Unknown recipient',
    unknown_token_units: 'token units',
  },
  ton_login_caption: '%{name} is\u00a0requesting access to\u00a0your\u00a0wallet\u00a0address',
  ton_login_connect_button: 'Connect wallet',
  ton_login_notice: 'Be sure to check the service address before connecting the wallet.',
  ton_login_success: 'Connected',
  ton_login_title: 'Connect to\u00a0%domain?',
  tonconnect_error: {
    bad_request: 'Bad request',
    wrong_from: "Wrong 'from' parameter",
    wrong_network: 'Wrong network',
  },
  txActions: {
    amount: 'Amount',
    signRaw: {
      addressMismatch: {
        switchWallet: {
          close: 'Cancel',
          description: 'Switch to this wallet to continue.',
          switch: 'Switch wallet',
          title: 'Action for your wallet %{value}',
        },
        wrongWallet: {
          close: 'OK',
          description: 'Log in to another wallet %{address} and try again.',
          title: 'This action is for another wallet',
        },
      },
      insufficientFunds: {
        rechargeBattery: 'Recharge Battery',
        rechargeWallet: 'Buy %{currency}',
        stakingDeposit: 'Minimum balance for participate:\n%{amount}\u00a0%{currency}\n',
        stakingFee:
          '%{count} TON needed for transaction. Estimated fee %{fee} TON will be deducted, the rest will be refunded.',
        title: 'Insufficient funds',
        title_multiwallet: 'Insufficient funds in\u00a0wallet',
        toBePaid: 'To be paid: %{amount}\u00a0%{currency}\n',
        withFees: '+ blockchain fees.\n',
        yourBalance: 'Your balance: %{balance} %{currency}.',
      },
      recipient: 'Recipient',
    },
  },
};
