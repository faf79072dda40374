export const collectibles = {
  nft_about_collection: 'About collection',
  nft_actions: {
    hide: {
      collection: 'Hide Collection',
      nft: 'Hide NFT',
    },
    hide_and_report: 'Hide and Report Spam',
    view_on_explorer: 'View on Chainlook',
  },
  nft_chain: 'Chain',
  nft_change_theme: 'Change app theme',
  nft_confirm_operation: 'Confirm',
  nft_contract_address: 'Contract address',
  nft_details: 'Details',
  nft_diamonds_description: 'Owners of\u00a0TON\u00a0Diamonds can give the app the color of their stone.',
  nft_features: 'Features',
  nft_fee: 'Fee',
  nft_link_domain_button: 'Link domain',
  nft_link_domain_caption: 'Link the domain to a wallet to receive coins sent to its name.',
  nft_link_domain_mismatch_warn: 'The domain is linked to an address that does not belong to this wallet.',
  nft_link_username_button: 'Link username',
  nft_link_username_caption: 'Link the username to a wallet to receive coins sent to its name.',
  nft_link_username_mismatch_warn:
    'The username is linked to an address that does not belong to this wallet.',
  nft_more: 'More',
  nft_on_sale: 'On sale',
  nft_on_sale_text: 'The NFT is for sale. To transfer it, take it off the marketplace first.',
  nft_open_in_marketplace: 'View on marketplace',
  nft_operation_slide_to_confirm: 'Slide\u00a0to\u00a0confirm',
  nft_operation_success: 'Done',
  nft_operations_expired: 'Request timed out, please try again',
  nft_owner_address: 'Owner',
  nft_properties: 'Properties',
  nft_single_nft: 'Single NFT',
  nft_standard: 'Standard',
  nft_token_id: 'Token ID',
  nft_transaction_head_placeholder: 'NFT',
  nft_transfer: {
    confirm: {
      fee: {
        label: 'Fee',
        refund_label: 'Refund',
        value: '≈\u2009%{value} TON',
      },
    },
    not_owner: 'This NFT belongs to another wallet.',
    title: 'NFT transfer',
    would_fail: "This NFT can't be transferred. Nothing was sent.",
  },
  nft_transfer_dns: 'Transfer domain',
  nft_transfer_nft: 'Transfer NFT',
  nft_unlink_domain_button: 'Linked with {{address}}',
  nft_unnamed_collection: 'Unnamed collection',
  nft_view_in_explorer: 'View in explorer',
  programmable_nfts: {
    alert: {
      cancel: 'Cancel',
      description: 'Visit this external link only if you trust the\u00a0author of the collection.\n\n{{uri}}',
      open: 'Open anyway',
      title: 'Are you sure you want to open an\u00a0external\u00a0link?',
    },
  },
  suspicious: {
    buttons: {
      not_spam: 'Not Spam',
      report: 'Report Spam',
    },
    label: {
      full: 'Unverified NFT',
      short: 'Unverified',
    },
    report_transaction: {
      button: 'Report Spam Anyway',
      description:
        'The comment of this transaction will be sent with the report in\u00a0decrypted\u00a0form.',
      title: 'Attention',
    },
    status_update: {
      hidden: {
        collection: 'Collection hidden',
        nft: 'NFT hidden',
      },
      spam: {
        collection: 'Collection marked as Spam',
        nft: 'NFT marked as Spam',
        transaction: 'Transaction marked as Spam',
      },
    },
  },
  suspiciousNFTDetails: {
    buttons: {
      not_spam: 'Not Spam',
      report: 'Report Spam',
    },
    paragraphs: {
      p1: 'It may be used for spam. Unwanted NFTs often advertise something.',
      p2: 'It may be used for scams. Do not follow its links and do not trust promises of a prize.',
      p3: 'Little is known about its author and history.',
    },
    subtitle: 'This NFT may be unsafe for one of these reasons:',
    title: 'Unverified NFT',
  },
  username_issued_by_telegram: 'Issued by Telegram. ',
  username_manage_name_button: 'Manage name',
};
