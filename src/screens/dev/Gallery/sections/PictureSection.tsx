/*
 * Lines up token icons and a picture, with one icon wrapped in a flash effect; everything is drawn
 * from fixed props.
 */
import { DEFAULT_TOKEN_LOGO, Flash, JettonIcon, Picture, Steezy, TonIcon, View } from '@verdane/uikit';

export function PictureSection() {
  return (
    <View style={styles.row}>
      <TonIcon size="xsmall" />
      <TonIcon showDiamond locked />
      <JettonIcon uri={DEFAULT_TOKEN_LOGO} />
      <Picture uri={DEFAULT_TOKEN_LOGO} preview={DEFAULT_TOKEN_LOGO} style={styles.picture} />
      <Flash style={styles.flash}>
        <TonIcon size="medium" transparent />
      </Flash>
    </View>
  );
}

/**
 * Takes a function instead of a plain object because the picture's corner radius comes from the
 * theme.
 */
const styles = Steezy.create(({ corners }) => ({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  picture: { width: 64, height: 64, borderRadius: corners.small },
  flash: { padding: 8 },
}));
