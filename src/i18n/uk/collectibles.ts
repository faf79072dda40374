/*
 * Ukrainian texts for NFTs: their details and actions, transfers, links to domains and usernames,
 * and the warnings and reports about spam. Some keys stand at the top level with an `nft_` prefix,
 * others in nested groups, and both kinds follow the shape of the English table. The groups
 * `suspicious` and `suspiciousNFTDetails` are separate, so their buttons "Не спам" and "Це спам"
 * are written twice and a change of wording has to be made in both.
 */
import type { collectibles as english } from '../en/collectibles';
import type { Translation } from '../Translation';

/**
 * Two kinds of placeholder occur, `%{value}` and the double braces around `uri` and `address`. The
 * test compares only their names, so it would not notice one kind turned into the other; keep the
 * kind that English uses. The blank line before the `uri` sets the address apart from the warning.
 * The thin space after "≈" belongs to the amount, and the space that ends
 * `username_issued_by_telegram` is part of the text, so trimming it would join it to whatever is
 * appended. `suspicious.label.short` is the short word for a tile, `full` the usual one.
 */
export const collectibles: Translation<typeof english> = {
  nft_about_collection: 'Про колекцію',
  nft_actions: {
    hide: {
      collection: 'Приховати колекцію',
      nft: 'Приховати NFT',
    },
    hide_and_report: 'Приховати й поскаржитися на спам',
    view_on_explorer: 'Переглянути в Chainlook',
  },
  nft_chain: 'Мережа',
  nft_change_theme: 'Змінити тему застосунку',
  nft_confirm_operation: 'Підтвердити',
  nft_contract_address: 'Адреса контракту',
  nft_details: 'Деталі',
  nft_diamonds_description: 'Власники TON Diamonds можуть надати застосунку колір свого каменя.',
  nft_features: 'Можливості',
  nft_fee: 'Комісія',
  nft_link_domain_button: "Прив'язати домен",
  nft_link_domain_caption: "Прив'яжіть домен до гаманця, щоб отримувати монети за його іменем.",
  nft_link_domain_mismatch_warn: "Домен пов'язаний з адресою, що не належить цьому гаманцю.",
  nft_link_username_button: "Прив'язати ім'я",
  nft_link_username_caption: "Прив'яжіть ім'я користувача до гаманця, щоб отримувати монети за ним.",
  nft_link_username_mismatch_warn: "Ім'я користувача прив'язане до адреси, що не належить цьому гаманцю.",
  nft_more: 'Більше',
  nft_on_sale: 'У продажу',
  nft_on_sale_text: 'NFT виставлено на продаж. Щоб переказати його, спершу зніміть його з маркетплейсу.',
  nft_open_in_marketplace: 'Переглянути на маркетплейсі',
  nft_operation_slide_to_confirm: 'Проведіть для підтвердження',
  nft_operation_success: 'Готово',
  nft_operations_expired: 'Час запиту вичерпано, спробуйте ще раз',
  nft_owner_address: 'Власник',
  nft_properties: 'Властивості',
  nft_single_nft: 'Окремий NFT',
  nft_standard: 'Стандарт',
  nft_token_id: 'ID токена',
  nft_transaction_head_placeholder: 'NFT',
  nft_transfer: {
    confirm: {
      fee: {
        label: 'Комісія',
        refund_label: 'Повернення',
        value: '≈\u2009%{value} TON',
      },
    },
    not_owner: 'Цей NFT належить іншому гаманцю.',
    title: 'Переказ NFT',
    would_fail: 'Цей NFT неможливо переказати. Нічого не надіслано.',
  },
  nft_transfer_dns: 'Переказати домен',
  nft_transfer_nft: 'Переказати NFT',
  nft_unlink_domain_button: "Прив'язано до {{address}}",
  nft_unnamed_collection: 'Колекція без назви',
  nft_view_in_explorer: 'Переглянути в експлорері',
  programmable_nfts: {
    alert: {
      cancel: 'Скасувати',
      description: 'Переходьте за цим зовнішнім посиланням, лише якщо довіряєте автору колекції.\n\n{{uri}}',
      open: 'Усе одно відкрити',
      title: 'Ви дійсно хочете відкрити зовнішнє посилання?',
    },
  },
  suspicious: {
    buttons: {
      not_spam: 'Не спам',
      report: 'Це спам',
    },
    label: {
      full: 'Неперевірений NFT',
      short: 'Сумнівний',
    },
    report_transaction: {
      button: 'Усе одно поскаржитися',
      description: 'Коментар до цієї транзакції буде надіслано разом зі скаргою в розшифрованому вигляді.',
      title: 'Увага',
    },
    status_update: {
      hidden: {
        collection: 'Колекцію приховано',
        nft: 'NFT приховано',
      },
      spam: {
        collection: 'Колекцію позначено як спам',
        nft: 'NFT позначено як спам',
        transaction: 'Транзакцію позначено як спам',
      },
    },
  },
  suspiciousNFTDetails: {
    buttons: {
      not_spam: 'Не спам',
      report: 'Це спам',
    },
    paragraphs: {
      p1: 'Можливо, його використовують для спаму. Непрохані NFT часто щось рекламують.',
      p2: 'Можливо, його використовують для шахрайства. Не переходьте за його посиланнями та не вірте обіцянкам виграшу.',
      p3: 'Про його автора та історію відомо мало.',
    },
    subtitle: 'Цей NFT може бути небезпечним з однієї з цих причин:',
    title: 'Неперевірений NFT',
  },
  username_issued_by_telegram: 'Видано Telegram. ',
  username_manage_name_button: 'Управління ім’ям',
};
