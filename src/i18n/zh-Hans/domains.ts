/*
 * Holds the Simplified Chinese wording for domains: linking them to a wallet address, and renewing
 * them one by one or all together before they expire.
 */
import type { domains as english } from '../en/domains';
import type { Translation } from '../Translation';

/**
 * %{count} changes meaning between entries: in dns_alert_expiring_many it counts domains, in
 * dns_alert_expiring_one and dns_renew_valid_caption it counts days, and in renew_progress_of it
 * is the total, so current 2 and count 5 show "2 / 5". The one form of the many alert leaves out
 * 全部, "all", as there is a single domain to renew.
 */
export const domains: Translation<typeof english> = {
  confirm_renew_all_domains_title: '续订全部域名',
  dns_address_linked: '地址已关联',
  dns_address_unlinked: '地址已取消关联',
  dns_addresses: {
    one: '%{count} 地址',
    few: '%{count} 地址',
    many: '%{count} 地址',
    other: '%{count} 地址',
  },
  dns_alert_expiring_many: {
    one: '您有 %{count} 个即将到期的域名。请续订至 %{untilDate}。',
    few: '您有 %{count} 个即将到期的域名。请全部续订至 %{untilDate}。',
    many: '您有 %{count} 个即将到期的域名。请全部续订至 %{untilDate}。',
    other: '您有 %{count} 个即将到期的域名。请全部续订至 %{untilDate}。',
  },
  dns_alert_expiring_one: '%{domain} 将在 %{count} 天内到期。请续订至 %{untilDate}。',
  dns_current_address: '当前地址',
  dns_expiration_date: '到期日期',
  dns_link_title: '关联域名',
  dns_on_sale_text: '该域名正在出售。如需转移，请先从市场下架。',
  dns_renew_all_until_btn: '全都续订到 %{untilDate}',
  dns_renew_in_progress_btn: '正在续订域名…',
  dns_renew_toast_success: '域名已续订',
  dns_renew_until_btn: '续订至%{untilDate}',
  dns_renew_valid_caption: {
    one: '在 %{count} 天后到期',
    few: '将在 %{count} 天内到期',
    many: '将在 %{count} 天内到期',
    other: '将在 %{count} 天内到期',
  },
  dns_replace_button: '替换',
  dns_replace_description: '请输入域名 {{domain}} 要关联到的钱包地址。',
  dns_replace_save: '保存',
  dns_unlink_title: '取消关联域名',
  dns_wallet_address: '钱包地址',
  domains_renewed: '域名已全部续订',
  expiring_domains: '即将到期的域名',
  renew_in_progress: '续订中…',
  renew_progress_of: '%{current} / %{count}',
};
