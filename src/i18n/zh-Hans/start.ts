/*
 * Supplies the Simplified Chinese texts for getting started: creating, importing, pairing or
 * watching a wallet, then backing it up and turning on biometrics and notifications. It holds data
 * and no logic; the type annotation ties its keys to those of the English set.
 */
import type { start as english } from '../en/start';
import type { Translation } from '../Translation';

/**
 * The recovery texts state a length of 24 words, so they have to change together if that length
 * does. The biometry tokens stand directly against the Chinese text without spaces: with Face ID
 * the button reads 启用Face ID. The \n in import_wallet_title splits the title over two lines.
 */
export const start: Translation<typeof english> = {
  add_wallet_modal: {
    create: {
      subtitle: '创建新钱包',
      title: '新钱包',
    },
    import: {
      subtitle: '用 24 个秘密恢复单词导入钱包',
      title: '现有钱包',
    },
    import_subtitle: '请从以下选项中选择。',
    import_title: '导入钱包',
    keystone: {
      subtitle: '使用 AIR-GAP 硬件钱包，安全级别高',
      title: '与 Keystone 配对',
    },
    ledger: {
      subtitle: '硬件模块、蓝牙、有限的 TON 功能',
      title: '与 Ledger 配对',
    },
    other_options: '其他选项',
    signer: {
      subtitle: '完全离线、物理隔离、全部 TON 功能',
      title: '与 Signer 配对',
    },
    subtitle: '创建新钱包或添加现有钱包。',
    testnet: {
      subtitle: '用 24 个秘密恢复单词将钱包导入 Testnet',
      title: 'Testnet 账户',
    },
    title: '添加钱包',
    watch_only: {
      subtitle: '无需恢复短语即可关注钱包动态',
      title: '观察账户',
    },
  },
  add_watch_only: {
    subtitle: '无需恢复短语即可关注钱包动态。此钱包的每笔交易都会通知您。',
    title: '观察账户',
    wallet_not_found: '找不到钱包地址',
  },
  finish_setup: {
    backup: '备份钱包的恢复短语',
    done_button: '完成',
    enable_notifications: '开启交易通知',
    header_title: '完成设置',
    join_tg: '加入 Verdane 频道',
    join_tg_button: '打开',
    use_biometry: '使用%{name}批准交易',
  },
  import_wallet_caption: '如需恢复对钱包的访问，请输入创建钱包时获得的 24 个秘密恢复单词。',
  import_wallet_title: '输入您的\n恢复短语',
  import_wallet_wrong_words_err: '短语不正确',
  migration: {
    no_phrase: '无法解锁密钥库',
    subtitle: '解锁钱包以继续。',
    title: '将您的钱包迁移到新版 Verdane',
    with_biometry: '使用%{type}继续',
    with_passcode: '输入密码',
  },
  old_wallet_error: '请使用 v4R2 版本的钱包',
  setup_biometry_caption: '%{biometryType}让您无需输入密码即可更快打开钱包。',
  setup_biometry_enable_button: '启用%{biometryType}',
  setup_biometry_title: '使用%{biometryType}快速登录',
  setup_notifications_caption: '收到 TON、代币和 NFT 时获得通知',
  setup_notifications_enable_button: '开启通知',
  setup_notifications_title: '获取即时通知',
  start_screen: {
    caption: '创建新钱包或添加现有钱包',
    create_wallet_button: '创建新钱包',
    import_wallet_button: '导入现有钱包',
  },
};
