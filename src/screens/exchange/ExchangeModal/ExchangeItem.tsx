/*
 * Shows one provider as a list row, with a tag for bots and an optional badge in the corner.
 * Pressing it hands the method's id to the details step, along with a way to open the bot's link
 * where there is one.
 */
import { FastImage, List, Steezy, Text, View } from '@verdane/uikit';
import { t } from '@/i18n/translator';
import { Tag } from '@/legacy-uikit/Tag';
import type { FiatMethod } from '@/shared/exchange/fiat-methods';
import { openOutsideLink } from '@/shared/outside-links/outside-links';
import { openExchangeMethodModal } from '../openExchangeMethodModal';

/**
 * The id alone decides: one such as "shop_bot" is a bot, whatever its link looks like.
 */
const isBot = ({ id }: FiatMethod) => id.endsWith('_bot');

/** A provider. Its bot opens outside the app. */
export function ExchangeItem({ method }: { method: FiatMethod }) {
  // Uses the link as the catalogue gives it, with no placeholders filled in.
  const openBot = () => openOutsideLink(method.action_button.url);
  return (
    <View>
      <List.Item
        leftContent={<FastImage source={method.icon_url} alt="" style={styles.icon} />}
        title={
          <View style={styles.title}>
            <Text type="label1" numberOfLines={1}>
              {method.title}
            </Text>
            {isBot(method) && <Tag>{t('exchange_telegram_bot')}</Tag>}
          </View>
        }
        subtitle={method.subtitle}
        subtitleNumberOfLines={5}
        chevron
        onPress={() => openExchangeMethodModal(method.id, isBot(method) ? openBot : undefined)}
      />
      {!!method.badge && (
        <View style={[styles.badge, method.badgeStyle === 'red' && styles.red]}>
          <Text type="label3" color="constantWhite">
            {method.badge}
          </Text>
        </View>
      )}
    </View>
  );
}

/**
 * The badge lies over the row as its sibling, so it ignores touches and a press there still
 * reaches the row. It is blue unless the method asks for red.
 */
const styles = Steezy.create(({ colors, corners }) => ({
  icon: { width: 44, height: 44, borderRadius: corners.small },
  title: { flexDirection: 'row', alignItems: 'center' },
  badge: {
    position: 'absolute',
    top: 8,
    right: 8,
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderRadius: 10,
    backgroundColor: colors.accentBlue,
    pointerEvents: 'none',
  },
  red: { backgroundColor: colors.accentRed },
}));
