import type { ImageStyle, StyleProp as PlatformStyleProp, TextStyle, ViewStyle } from 'react-native';
import type { useAnimatedStyle } from 'react-native-reanimated';

/** A style that fits views, texts and pictures alike. */
export type PlatformStyle = TextStyle & ImageStyle;

export type MediaKey = `@media(${string})`;

export interface MediaRule {
  minWidth?: number;
}

type Properties = { [Name in keyof PlatformStyle]?: (TextStyle & Omit<ImageStyle, 'overflow'>)[Name] | null };

export type StyleBlock = Properties & { [media: MediaKey]: Properties };

export type StyleSheetOf<Name extends string> = Record<Name, StyleBlock>;

export interface DynamicPart {
  /** The variable group that the resolver takes its values from. */
  var: string;
  resolver: (group: unknown) => PlatformStyle;
}

export interface MediaPart {
  rule: MediaRule;
  style: SteezyStyle;
}

/** The compiled form of one style block. */
export interface SteezyStyle {
  static: PlatformStyle;
  dynamic?: DynamicPart[];
  media?: MediaPart[];
}

/** A style that an animation drives. */
export type AnimatedStyle = ReturnType<typeof useAnimatedStyle<ViewStyle | TextStyle | ImageStyle>>;

/** What a `style` property of the kit takes: compiled styles, plain and animated ones, and lists of them. */
export type StyleProp =
  SteezyStyle | PlatformStyleProp<ViewStyle | TextStyle | ImageStyle | AnimatedStyle> | readonly StyleProp[];

export type Modificators = Partial<Record<string, <Value>(value: Value) => Value>>;

type Members<Group> = {
  readonly [Name in keyof Group as Group[Name] extends string | number ? Name : never]: Group[Name];
};

/**
 * What a sheet function is given. A reference is typed as the value that it stands for, so that the compiler
 * checks the property it is used in; a media name has a key type of its own, since only such keys are checked.
 */
export type References<Groups, Media> = { readonly [Group in keyof Groups]: Members<Groups[Group]> } & {
  readonly [Name in keyof Media & string]: `@media(${Name})`;
};

export interface SteezyConfig<Groups extends object, Media extends Record<string, MediaKey>> {
  media: Media;
  /** A hook that returns every group's current value, in the same object until one of them changes. */
  variables: () => Groups;
  /** What is done to a property's value when a sheet is compiled. */
  modificators?: Modificators;
}
