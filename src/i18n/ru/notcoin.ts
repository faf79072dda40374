/*
 * Supplies the Russian wording for swapping vouchers for NOT, including the countdown shown while
 * the swap is still closed.
 */
import type { notcoin as english } from '../en/notcoin';
import type { Translation } from '../Translation';

/**
 * The countdown has a full set of plural forms per unit, so the unit must be picked before the
 * form. After «через» the noun is accusative: 21 minutes gives «21 минуту», 2 gives «2 минуты», 5
 * gives «5 минут». The \n in `exchange` and `exchange_all` forces two-line labels; `all` is the
 * one-line counterpart. The 4 in count_max is plain text, so a changed limit needs an edit here.
 */
export const notcoin: Translation<typeof english> = {
  notcoin: {
    all: 'Обменять все в\u00a0Verdane\u00a0Pro',
    burn_not_available: {
      hours: {
        one: 'Обмен будет доступен через %{count} час',
        few: 'Обмен будет доступен через %{count} часа',
        many: 'Обмен будет доступен через %{count} часов',
        other: 'Обмен будет доступен через %{count} часов',
      },
      minutes: {
        one: 'Обмен будет доступен через %{count} минуту',
        few: 'Обмен будет доступен через %{count} минуты',
        many: 'Обмен будет доступен через %{count} минут',
        other: 'Обмен будет доступен через %{count} минут',
      },
      seconds: {
        one: 'Обмен будет доступен через %{count} секунду',
        few: 'Обмен будет доступен через %{count} секунды',
        many: 'Обмен будет доступен через %{count} секунд',
        other: 'Обмен будет доступен через %{count} секунд',
      },
    },
    count: 'Ваучеры',
    count_max: 'Не больше 4 за раз',
    exchange: 'Обменять\nваучеры на\u00a0NOT',
    exchange_all: 'Обменять все\nв\u00a0Verdane Pro',
    exchange_subtitle: 'Ваучеры сгорают, а\u00a0вы получаете за\u00a0них Notcoin.',
    exchange_title: 'Обменять ваучеры на\u00a0NOT',
    exchange_to_not: 'Обменять на\u00a0NOT',
    name: 'Notcoin',
    not_vouchers: 'Ваучеры NOT',
    open: 'Открыть',
    slogan: 'Тапайте монету в\u00a0Telegram',
    total_amount: 'Вы получите',
  },
};
