/*
 * Supplies the Russian wording for looking at an NFT, moving it, linking a domain or username to
 * the wallet, and dealing with suspected spam. Most entries are flat keys with an nft_ prefix,
 * while transfer, external-link and spam texts are nested by dialog and then by role. index.ts
 * spreads the object, so the flat keys land directly on `ru` and share one namespace with the
 * other sections. A top-level name repeated in a section spread later would replace the entry here
 * whole, nested objects included.
 */
import type { collectibles as english } from '../en/collectibles';
import type { Translation } from '../Translation';

export const collectibles: Translation<typeof english> = {
  nft_about_collection: 'О коллекции',
  nft_actions: {
    hide: {
      collection: 'Скрыть коллекцию',
      nft: 'Скрыть NFT',
    },
    hide_and_report: 'Скрыть и сообщить о спаме',
    view_on_explorer: 'Открыть в Chainlook',
  },
  nft_chain: 'Сеть',
  nft_change_theme: 'Сменить цвет приложения',
  nft_confirm_operation: 'Подтвердить',
  nft_contract_address: 'Адрес контракта',
  nft_details: 'Подробности',
  nft_diamonds_description:
    'Владельцы TON\u00a0Diamonds могут раскрасить приложение в\u00a0цвет своего камня.',
  nft_features: 'Возможности',
  nft_fee: 'Комиссия',
  nft_link_domain_button: 'Привязать домен',
  nft_link_domain_caption: 'Привяжите домен к\u00a0кошельку, чтобы\u00a0получать монеты по\u00a0его имени.',
  nft_link_domain_mismatch_warn: 'Домен привязан к\u00a0адресу, который не\u00a0принадлежит этому кошельку.',
  nft_link_username_button: 'Привязать имя',
  nft_link_username_caption:
    'Привяжите имя пользователя к\u00a0кошельку, чтобы\u00a0получать по\u00a0нему монеты.',
  nft_link_username_mismatch_warn:
    'Имя пользователя привязано к\u00a0адресу, который не\u00a0принадлежит этому кошельку.',
  nft_more: 'Ещё',
  nft_on_sale: 'Продаётся',
  nft_on_sale_text:
    'NFT выставлен на\u00a0продажу. Чтобы\u00a0перевести его, сначала снимите его с\u00a0продажи.',
  nft_open_in_marketplace: 'Посмотреть на NFT Маркете',
  nft_operation_slide_to_confirm: 'Сдвиньте для\u00a0подтверждения',
  nft_operation_success: 'Готово',
  nft_operations_expired: 'Время запроса истекло, попробуйте ещё раз',
  nft_owner_address: 'Владелец',
  nft_properties: 'Свойства',
  nft_single_nft: 'Отдельный NFT',
  nft_standard: 'Стандарт',
  nft_token_id: 'ID токена',
  nft_transaction_head_placeholder: 'NFT',
  nft_transfer: {
    confirm: {
      fee: {
        label: 'Комиссия',
        refund_label: 'Возврат',
        value: '≈\u2009%{value} TON',
      },
    },
    not_owner: 'Этот NFT принадлежит другому кошельку.',
    title: 'Перевод NFT',
    would_fail: 'Этот NFT нельзя перевести. Ничего не\u00a0отправлено.',
  },
  nft_transfer_dns: 'Перевести домен',
  nft_transfer_nft: 'Перевести NFT',
  nft_unlink_domain_button: 'Привязан к {{address}}',
  nft_unnamed_collection: 'Коллекция без названия',
  nft_view_in_explorer: 'В обозревателе',
  programmable_nfts: {
    alert: {
      cancel: 'Отмена',
      description: 'Переходите по\u00a0внешней ссылке, только если доверяете автору коллекции.\n\n{{uri}}',
      open: 'Всё равно открыть',
      title: 'Открыть внешнюю ссылку?',
    },
  },
  suspicious: {
    buttons: {
      not_spam: 'Не спам',
      report: 'Это спам',
    },
    label: {
      full: 'Непроверенный NFT',
      short: 'Не проверен',
    },
    report_transaction: {
      button: 'Всё равно сообщить о спаме',
      description:
        'Вместе с\u00a0жалобой будет отправлен комментарий этой транзакции в\u00a0расшифрованном виде.',
      title: 'Внимание',
    },
    status_update: {
      hidden: {
        collection: 'Коллекция скрыта',
        nft: 'NFT скрыт',
      },
      spam: {
        collection: 'Коллекция помечена как спам',
        nft: 'NFT помечен как спам',
        transaction: 'Транзакция помечена как спам',
      },
    },
  },
  suspiciousNFTDetails: {
    buttons: {
      not_spam: 'Не спам',
      report: 'Это спам',
    },
    paragraphs: {
      p1: 'Возможно, это спам: непрошеные NFT часто что-то рекламируют.',
      p2: 'Возможно, это обман: не\u00a0переходите по\u00a0ссылкам из\u00a0него и\u00a0не\u00a0верьте обещаниям приза.',
      p3: 'О\u00a0его авторе и\u00a0истории мало что известно.',
    },
    subtitle: 'Этот NFT может быть небезопасен по\u00a0одной из\u00a0этих причин:',
    title: 'Непроверенный NFT',
  },
  username_issued_by_telegram: 'Эмитент Telegram. ',
  username_manage_name_button: 'Управлять именем',
};
