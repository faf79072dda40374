/*
 * Chooses what the round disc of an activity row shows: a picture if one is found, otherwise an
 * icon. The caller's picture or icon goes before what the action itself offers, and a failed
 * action shows a warning icon in place of them all. The spinner doesn't depend on that choice and
 * lies over the disc's corner.
 */
import { FastImage, Icon, type IconNames, Loader, Steezy, View } from '@verdane/uikit';
import type { ImageSourcePropType } from 'react-native';
import type { ActionDestination, ActivityAction } from '@/wallet/activity/types';
import { findSenderAccount, isFailed } from '../action-facts';

export interface ActionPictureProps {
  action: ActivityAction;
  iconName?: IconNames;
  pictureUri?: string;
  /** One of the app's own images. */
  pictureSource?: ImageSourcePropType;
}

const directionIcons: Record<ActionDestination, IconNames> = {
  in: 'ic-tray-arrow-down-28',
  out: 'ic-tray-arrow-up-28',
  unknown: 'ic-gear-28',
};

/** The disc at the start of a row, with a spinner while the event is in progress. */
export function ActionPicture({ action, iconName, pictureUri, pictureSource }: ActionPictureProps) {
  const hasFailed = isFailed(action);
  // With `||` an empty `pictureUri` falls through to the next source, which `??` would not allow.
  // The sender account's icon is tried before the preview's image.
  const picture =
    pictureUri || pictureSource || findSenderAccount(action)?.icon || action.simple_preview.action_image;
  // Failure overrides even the caller's `iconName`. With neither, the direction decides: a
  // received action, `in`, gets the tray with the arrow down.
  const icon = hasFailed ? 'ic-exclamationmark-circle-28' : (iconName ?? directionIcons[action.destination]);

  return (
    <View style={styles.disc}>
      {picture && !hasFailed ? (
        <FastImage source={picture} recyclingKey={action.action_id} style={styles.picture} />
      ) : (
        <Icon name={icon} color="iconSecondary" />
      )}
      {action.event.in_progress && (
        <View style={styles.pending}>
          <Loader size="xsmall" color="constantWhite" />
        </View>
      )}
    </View>
  );
}

const styles = Steezy.create(({ colors }) => ({
  disc: {
    width: 44,
    height: 44,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.backgroundContentTint,
  },
  picture: { width: '100%', height: '100%', borderRadius: 22 },
  pending: {
    position: 'absolute',
    top: -4,
    left: -4,
    width: 18,
    height: 18,
    borderRadius: 9,
    justifyContent: 'center',
    backgroundColor: colors.iconTertiary,
  },
}));
