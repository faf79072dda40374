import type { en } from '../en';
import type { Translation } from '../Translation';
import { appearance } from './appearance';
import { battery } from './battery';
import { browser } from './browser';
import { collectibles } from './collectibles';
import { currencies } from './currencies';
import { domains } from './domains';
import { exchange } from './exchange';
import { general } from './general';
import { history } from './history';
import { news } from './news';
import { notcoin } from './notcoin';
import { notifications } from './notifications';
import { requests } from './requests';
import { security } from './security';
import { sending } from './sending';
import { settings } from './settings';
import { signers } from './signers';
import { staking } from './staking';
import { start } from './start';
import { subscriptions } from './subscriptions';
import { wallet } from './wallet';

// The user is "您". One word for each thing, where no older text says otherwise:
//
// wallet: 钱包 · account: 账户 · watch-only: 观察
// recovery phrase: 恢复短语 · passcode: 密码
// backup: 备份 · sign out: 退出
// token: 代币 · collectibles: 收藏品 · spam: 垃圾信息 · unverified: 未验证
// to stake: 质押 · to unstake: 解押 · to collect: 领取 · pool: 质押池
// fee: 费用 · refund: 退款 · battery: 电池 · charge: 充电 · swap: 兑换
// comment, memo: 备注 · address: 地址 · domain: 域名 · encrypted: 加密
export const zhHans: Translation<typeof en> = {
  ...appearance,
  ...battery,
  ...browser,
  ...collectibles,
  ...currencies,
  ...domains,
  ...exchange,
  ...general,
  ...history,
  ...news,
  ...notcoin,
  ...notifications,
  ...requests,
  ...security,
  ...sending,
  ...settings,
  ...signers,
  ...staking,
  ...start,
  ...subscriptions,
  ...wallet,
};
