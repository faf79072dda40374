/*
 * Holds the Simplified Chinese names of accent colours and themes, with the texts of the screen
 * where they are chosen.
 */
import type { appearance as english } from '../en/appearance';
import type { Translation } from '../Translation';

/**
 * The key, not the text, tells accents apart: marine and ocean both read 海洋.
 */
export const appearance: Translation<typeof english> = {
  appearance_accent_name: {
    andromeda: '仙女座',
    arctic: '北极',
    azure: '蔚蓝',
    coral: '珊瑚',
    cosmos: 'Cosmos',
    default: 'Verdane',
    flamingo: '火烈鸟',
    fluid: '流体',
    galaxy: '银河',
    iris: '鸢尾',
    marine: '海洋',
    ocean: '海洋',
    sky: '天空',
  },
  appearance_confirm: '应用',
  appearance_description: '选择您的钱包颜色。您拥有的每颗 TON Diamond 都会增加一种颜色。',
  appearance_title: '外观',
  settings_theme_names: {
    blue: '深蓝',
    dark: '暗',
    light: '浅色',
    system: '系统',
  },
};
