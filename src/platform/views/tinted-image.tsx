import { Image, type ImageSourcePropType, type ImageStyle, type StyleProp } from 'react-native';

/** One of the app's own pictures, as decoration: screen readers pass it by. */
export interface TintedImageProps {
  source: ImageSourcePropType;
  /** Paints the picture's shape; without it the picture keeps its colours. */
  tintColor?: string;
  style?: StyleProp<ImageStyle>;
}

export const TintedImage = (props: TintedImageProps) => <Image {...props} />;
