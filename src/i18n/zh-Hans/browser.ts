/*
 * Holds the Simplified Chinese wording for the in-app browser: exploring, searching, and managing
 * connected apps.
 */
import type { browser as english } from '../en/browser';
import type { Translation } from '../Translation';

/**
 * connected_empty_title and connected_empty_text describe having no connected apps, while
 * empty_search describes a search without results. A searchEngine of Google gives "Google 搜索".
 */
export const browser: Translation<typeof english> = {
  browser: {
    about_dapps_caption: '通过 TON Connect 将您的钱包连接到应用和服务。',
    about_dapps_learn_more: '了解更多',
    about_dapps_title: 'TON 上的应用',
    actions: {
      copy_link: '复制链接',
      disconnect: '断开连接',
      mute: '关闭通知',
      refresh: '刷新',
      share: '分享',
    },
    apps_all: '全部',
    category_missing: '此类别已不存在',
    connected: '已连接',
    connected_empty_text: '在 Verdane 浏览器中探索应用和服务。',
    connected_empty_title: '您的应用将显示在这里',
    empty_search: '没有找到结果',
    explore: '探索',
    explore_all: '全部',
    load_error: '页面未能加载',
    open_link: '打开链接',
    remove_alert: {
      approve_button: '删除',
      title: '删除“%{name}”？',
    },
    search_label: '搜索或输入地址',
    start_typing: '开始输入名称或地址',
    title: '浏览器',
    try_again: '重试',
    web_search_title: '%{searchEngine} 搜索',
  },
};
