/*
 * Holds the Simplified Chinese wording for NFTs: their details, transfers, links to domains and
 * usernames, and the handling of suspected spam. An item can be hidden, reported or marked as not
 * spam, and separate texts confirm the result for a single NFT, a collection or a transaction.
 * Several messages explain why a transfer cannot go ahead, such as an item on sale or one owned by
 * another wallet.
 */
import type { collectibles as english } from '../en/collectibles';
import type { Translation } from '../Translation';

/**
 * suspicious and suspiciousNFTDetails repeat the same button texts, and label.full matches the
 * title of the details, so a change of wording belongs in both groups.
 * report_transaction.description tells the user that the comment leaves the device decrypted; that
 * must stay, since the user agrees to it by reporting. username_issued_by_telegram ends in a space
 * to part it from any text that follows. A fee value of 0.05 reads ≈ 0.05 TON.
 */
export const collectibles: Translation<typeof english> = {
  nft_about_collection: '关于收藏集',
  nft_actions: {
    hide: {
      collection: '隐藏收藏集',
      nft: '隐藏 NFT',
    },
    hide_and_report: '隐藏并举报垃圾信息',
    view_on_explorer: '在 Chainlook 查看',
  },
  nft_chain: '链',
  nft_change_theme: '更改应用主题',
  nft_confirm_operation: '确认',
  nft_contract_address: '合约地址',
  nft_details: '详情',
  nft_diamonds_description: 'TON Diamonds 的持有者可以让应用换上宝石的颜色。',
  nft_features: '功能',
  nft_fee: '费用',
  nft_link_domain_button: '关联域名',
  nft_link_domain_caption: '将域名关联到钱包，即可用域名收款。',
  nft_link_domain_mismatch_warn: '该域名关联的地址不属于此钱包。',
  nft_link_username_button: '关联用户名',
  nft_link_username_caption: '将用户名关联到钱包，即可用用户名收款。',
  nft_link_username_mismatch_warn: '该用户名关联的地址不属于此钱包。',
  nft_more: '更多',
  nft_on_sale: '出售中',
  nft_on_sale_text: '该 NFT 正在出售。如需转移，请先从市场下架。',
  nft_open_in_marketplace: '在市场中查看',
  nft_operation_slide_to_confirm: '滑动以确认',
  nft_operation_success: '完成',
  nft_operations_expired: '请求超时，请重试',
  nft_owner_address: '所有者',
  nft_properties: '属性',
  nft_single_nft: '单个 NFT',
  nft_standard: '标准',
  nft_token_id: '代币 ID',
  nft_transaction_head_placeholder: 'NFT',
  nft_transfer: {
    confirm: {
      fee: {
        label: '费用',
        refund_label: '退款',
        value: '≈\u2009%{value} TON',
      },
    },
    not_owner: '此 NFT 属于另一个钱包。',
    title: 'NFT 转移',
    would_fail: '此 NFT 无法转移。没有发送任何内容。',
  },
  nft_transfer_dns: '转移域名',
  nft_transfer_nft: '转移 NFT',
  nft_unlink_domain_button: '已关联 {{address}}',
  nft_unnamed_collection: '未命名收藏集',
  nft_view_in_explorer: '在区块浏览器中查看',
  programmable_nfts: {
    alert: {
      cancel: '取消',
      description: '仅在您信任收藏集作者时才访问此外部链接。\n\n{{uri}}',
      open: '仍然打开',
      title: '您确定要打开外部链接吗？',
    },
  },
  suspicious: {
    buttons: {
      not_spam: '不是垃圾信息',
      report: '举报垃圾信息',
    },
    label: {
      full: '未验证的 NFT',
      short: '未验证',
    },
    report_transaction: {
      button: '仍然举报',
      description: '此交易的备注将以解密形式随举报一起发送。',
      title: '注意',
    },
    status_update: {
      hidden: {
        collection: '收藏集已隐藏',
        nft: 'NFT 已隐藏',
      },
      spam: {
        collection: '收藏集已标记为垃圾信息',
        nft: 'NFT 已标记为垃圾信息',
        transaction: '交易已标记为垃圾信息',
      },
    },
  },
  suspiciousNFTDetails: {
    buttons: {
      not_spam: '不是垃圾信息',
      report: '举报垃圾信息',
    },
    paragraphs: {
      p1: '它可能被用来发送垃圾信息。不请自来的 NFT 往往是广告。',
      p2: '它可能被用于诈骗。请勿打开其中的链接，也不要相信中奖承诺。',
      p3: '关于其作者和历史的信息很少。',
    },
    subtitle: '此 NFT 可能因以下原因之一而不安全：',
    title: '未验证的 NFT',
  },
  username_issued_by_telegram: '由 Telegram 发行。 ',
  username_manage_name_button: '管理名称',
};
