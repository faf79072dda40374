/*
 * Draws one suggestion as a row: a title, a second line that depends on what is known, and a menu
 * or chevron on the right. A press on the row hands the whole suggestion to the caller, while the
 * menu acts by itself. Names that can't be vouched for give way to the address in the title.
 */
import { Steezy, View } from '@verdane/uikit';
import { isThisYear } from 'date-fns/isThisYear';
import { isToday } from 'date-fns/isToday';
import { isYesterday } from 'date-fns/isYesterday';
import { memo } from 'react';
import type { SharedValue } from 'react-native-reanimated';
import { format } from '@/i18n/dates';
import { t } from '@/i18n/translator';
import { Highlight } from '@/legacy-uikit/Highlight';
import { Icon } from '@/legacy-uikit/icons/Icon';
import { Separator } from '@/legacy-uikit/List/Separator';
import { SkeletonLine } from '@/legacy-uikit/Skeleton/Skeleton';
import { Tag } from '@/legacy-uikit/Tag';
import { SText, Text } from '@/legacy-uikit/Text';
import { useToday } from '@/utils/hooks/useToday';
import { maskifyTonAddress } from '@/wallet/address/helpers';
import { type SuggestedAddress, SuggestedAddressType } from '../types';
import { SuggestMenu } from './SuggestMenu';

interface AddressSuggestCellProps {
  suggest: SuggestedAddress;
  /**
   * Blocks only the press on the row.
   */
  disabled?: boolean;
  separator?: boolean;
  scrollY: SharedValue<number>;
  onPress(suggestion: SuggestedAddress): void;
}

/**
 * Takes seconds and converts them to the milliseconds that the date functions expect. The nearest
 * day is tested first: on 1 January a payment of 31 December reads as yesterday, not as a date
 * with last year in it.
 */
function Day({ seconds = 0 }) {
  // The label depends on the current day, which no prop carries, so the hook is called although
  // its value isn't read.
  useToday();
  const date = seconds * 1000;
  if (isToday(date)) return t('today');
  if (isYesterday(date)) return t('yesterday');
  return format(date, isThisYear(date) ? 'd MMM' : 'd MMM yyyy');
}

/**
 * With `memo`, a row renders again only when a prop changes identity, so an unchanged suggestion
 * should stay the same object.
 */
export const AddressSuggestCell = memo(function AddressSuggestCell(props: AddressSuggestCellProps) {
  const { suggest } = props;
  const { type, name, domain } = suggest;
  const shortAddress = maskifyTonAddress(suggest.address);
  const isRecent = type === SuggestedAddressType.RECENT;
  // For these the address is the title and the name only a grey note beside it. A favourite called
  // "okx.ton" that has no live domain thus shows its short address first. A `domain`, where there
  // is one, takes the title before either.
  const isKnownByAddress = isRecent || suggest.isNameDoubtful;

  // The second line has four states: a skeleton while a domain has no look-up result, nothing for
  // a doubtful name because its address is already the title, the day for a recent recipient, and
  // the short address for the rest.
  return (
    <View>
      <Highlight isDisabled={props.disabled} onPress={() => props.onPress(suggest)}>
        <View style={styles.content}>
          <View style={styles.titleRow}>
            <SText variant="label1" numberOfLines={1} style={styles.title}>
              {domain ? <Domain domain={domain} /> : isKnownByAddress ? shortAddress : name}
            </SText>
            {isKnownByAddress && !!name && (
              <SText color="foregroundSecondary" numberOfLines={1} style={styles.accountName}>
                {name}
              </SText>
            )}
            {type === SuggestedAddressType.FAVORITE && <Icon name="ic-star-12" color="accentPrimary" />}
            {type === SuggestedAddressType.W5 && <Tag type="positive">W5</Tag>}
          </View>
          {domain && !suggest.domainUpdated ? (
            <SkeletonLine width={100} />
          ) : suggest.isNameDoubtful ? null : (
            <Text variant="body2" color="foregroundSecondary">
              {isRecent ? <Day seconds={suggest.timestamp} /> : shortAddress}
            </Text>
          )}
        </View>
      </Highlight>
      {/* Beside the cell's button, not in it: the menu also works while the cell is disabled. */}
      <View style={styles.right} pointerEvents={type === SuggestedAddressType.W5 ? 'none' : 'box-none'}>
        {type === SuggestedAddressType.W5 ? (
          <Icon name="ic-chevron-right-16" style={styles.chevron.static} />
        ) : (
          <SuggestMenu suggest={suggest} scrollY={props.scrollY} />
        )}
      </View>
      {props.separator && <Separator />}
    </View>
  );
});

/**
 * Colours all that follows the first label: "pay.alice.ton" gives "pay" and an accented
 * ".alice.ton". Slicing by the label's length keeps the dot.
 */
function Domain({ domain }: { domain: string }) {
  const [label] = domain.split('.');
  return (
    <>
      {label}
      <Text variant="label1" color="accentPrimary">
        {domain.slice(label.length)}
      </Text>
    </>
  );
}

/**
 * The wide right padding of `content` keeps text clear of the menu or chevron, which is positioned
 * over the row.
 */
const styles = Steezy.create({
  // The height of two lines: no row may move beneath a finger when a look-up gives one its second.
  content: { minHeight: 76, justifyContent: 'center', padding: 16, paddingRight: 48 },
  titleRow: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  title: { maxWidth: '80%' },
  accountName: { flexShrink: 1 },
  right: { position: 'absolute', zIndex: 4, top: 0, right: 4, bottom: 0, justifyContent: 'center' },
  chevron: { margin: 12 },
});
