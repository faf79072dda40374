/*
 * Draws the main card of an NFT's screen: a square picture, then the title, the collection and the
 * descriptions, with room for more below. A moving item hands its sources to `Media`, which goes
 * inside `HideableImage` so that hiding covers it as well. Parts without content are left out, and
 * the only state is the measured width.
 */
import { copyText, Steezy, TouchableOpacity, View } from '@verdane/uikit';
import { type ReactNode, useState } from 'react';
import { t } from '@/i18n/translator';
import { Badge } from '@/legacy-uikit/Badge';
import { Icon } from '@/legacy-uikit/icons/Icon';
import { Separator } from '@/legacy-uikit/List/Separator';
import { ShowMore } from '@/legacy-uikit/ShowMore';
import { Text } from '@/legacy-uikit/Text';
import { NftCollectionName, NftName } from '@/shared/collectibles/nft-texts';
import { HideableImage } from '@/shared/privacy/HideableImage';
import { Media } from './Media';

interface ImageWithTitleProps {
  /** The still picture. */
  uri?: string;
  lottieUri?: string;
  videoUri?: string;
  title?: string;
  collection: string;
  collectionDescription?: string;
  isVerified?: boolean;
  description?: string;
  /**
   * The badge sits in the title's row, so it needs a `title` to appear.
   */
  isOnSale?: boolean;
  /**
   * Without it the title's touch area is disabled and a press does nothing.
   */
  copyableTitle?: boolean;
  /**
   * Comes last, inside the same padding as the texts.
   */
  bottom?: ReactNode;
}

export function ImageWithTitle(props: ImageWithTitleProps) {
  const { uri, lottieUri, videoUri, title, description, collectionDescription } = props;
  // A first guess that holds until `onLayout` reports the real width. It is used as the picture's
  // height, which keeps the picture square on any screen.
  const [width, setWidth] = useState(358);

  // The picture is dropped when there is no source at all, and `Media` is built only for an
  // animation or a video. The title is tested against `undefined`, so an empty one still takes its
  // row, whereas empty descriptions disappear along with their heading and separator.
  return (
    <View style={styles.card} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      {(uri || lottieUri || videoUri) && (
        <HideableImage
          uri={uri}
          image={lottieUri || videoUri ? <Media {...{ uri, lottieUri, videoUri }} /> : undefined}
          style={{ height: width }}
        />
      )}
      <View style={styles.texts}>
        {title !== undefined && (
          <TouchableOpacity
            activeOpacity={0.6}
            disabled={!props.copyableTitle}
            onPress={copyText(title)}
            style={styles.title}
          >
            <NftName variant="h2" numberOfLines={undefined}>
              {title}
            </NftName>
            {props.isOnSale && <Badge>{t('nft_on_sale').toUpperCase()}</Badge>}
          </TouchableOpacity>
        )}
        <View style={styles.collection}>
          <NftCollectionName>{props.collection}</NftCollectionName>
          {props.isVerified && <Icon name="ic-verification-16" color="accentBlue" />}
        </View>
        {!!description && (
          <View style={styles.description}>
            <ShowMore maxLines={2} text={description} />
          </View>
        )}
        {!!collectionDescription && (
          <>
            <View style={styles.separator}>
              <Separator />
            </View>
            <Text variant="label1">{t('nft_about_collection')}</Text>
            <View style={styles.description}>
              <ShowMore maxLines={2} text={collectionDescription} />
            </View>
          </>
        )}
        {props.bottom}
      </View>
    </View>
  );
}

/**
 * The separator's margin of -16 cancels the padding of `texts`, so the line runs from edge to edge
 * of the card. Clipping on the card rounds the picture's upper corners.
 */
const styles = Steezy.create(({ colors, corners }) => ({
  card: {
    marginBottom: 16,
    overflow: 'hidden',
    borderRadius: corners.medium,
    backgroundColor: colors.backgroundContent,
  },
  texts: { paddingHorizontal: 16, paddingTop: 12, paddingBottom: 16 },
  title: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  collection: { flexDirection: 'row', alignItems: 'center', gap: 4, marginTop: 2 },
  description: { marginTop: 8 },
  separator: { marginTop: 16, marginBottom: 15.5, marginHorizontal: -16 },
}));
