/*
 * Shows sections of pressable rows in a virtualised list, rounding the first and last row of each
 * section so that it looks like one block. The list remembers which row is pressed, and on each
 * change the rows ask `hasSeparatorAbove` again whether to draw their line.
 */
import { Steezy, type StyleProp } from '@verdane/uikit';
import { type ReactNode, type Ref, useMemo, useState } from 'react';
import { SectionList, type SectionListProps } from 'react-native';
import Animated from 'react-native-reanimated';
import { ns } from '@/utils/appearance/scaling';
import { Highlight } from '../Highlight';
import { InlineHeader } from '../InlineHeader';
import { useTheme } from '../theme/ThemeProvider';
import { RADIUS } from '../theme/themes';
import { Separator } from './Separator';

/**
 * The cast gives the animated list the generic type of `SectionList` back, so rows and sections
 * stay typed below.
 */
const AnimatedSectionList = Animated.createAnimatedComponent(SectionList) as unknown as typeof SectionList;

interface Section<Row> {
  title?: string;
  data: readonly Row[];
}

interface Place {
  section: number;
  index: number;
}

interface RoundedSectionListProps<Row> extends Pick<SectionListProps<Row>, 'onScroll'> {
  sections: readonly Section<Row>[];
  renderItem: (row: Row, index: number) => ReactNode;
  onItemPress?: (row: Row) => void;
  contentContainerStyle?: StyleProp;
  ref?: Ref<SectionList<Row, Section<Row> & { index: number }>>;
}

/** The lines on both edges of the pressed row would cut its highlight. */
export function hasSeparatorAbove({ section, index }: Place, pressed: Place | null) {
  // Each row draws only the line above it, so the line under the pressed row belongs to the next
  // one. With row 1 pressed, rows 1 and 2 lose theirs and row 3 keeps it. With nothing pressed no
  // section matches.
  const touchesPressed =
    pressed?.section === section && (index === pressed.index || index === pressed.index + 1);
  return index > 0 && !touchesPressed;
}

/** Sections of rows, each a rounded block. */
export function RoundedSectionList<Row extends { key: string }>(props: RoundedSectionListProps<Row>) {
  // `list` carries what is left, such as `onScroll` and `ref`, on to the section list.
  const { sections, renderItem, onItemPress, contentContainerStyle, ...list } = props;
  const { colors } = useTheme();
  // Also passed as `extraData`: without that the list could skip its rows when only this changes,
  // and the lines would stay as they were.
  const [pressed, setPressed] = useState<Place | null>(null);
  // The render callbacks get a row's index but not its section's, so the number is stored in the
  // section. The memo keeps the same array while presses come and go.
  const numbered = useMemo(() => sections.map((section, index) => ({ ...section, index })), [sections]);

  return (
    <AnimatedSectionList
      {...list}
      sections={numbered}
      extraData={pressed}
      scrollEventThrottle={16}
      stickySectionHeadersEnabled={false}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={Steezy.useStyle([styles.content, contentContainerStyle])}
      renderSectionHeader={({ section }) =>
        section.title ? <InlineHeader skipMargin={section.index === 0}>{section.title}</InlineHeader> : null
      }
      renderItem={({ item, index, section }) => {
        // Made anew on each render, which is fine because places are compared by their numbers,
        // not by identity.
        const place = { section: section.index, index };
        return (
          <Highlight
            style={[
              { backgroundColor: colors.backgroundSecondary },
              index === 0 && styles.first,
              index === section.data.length - 1 && styles.last,
            ]}
            isDisabled={!onItemPress}
            onPress={onItemPress && (() => onItemPress(item))}
            onPressIn={() => setPressed(place)}
            onPressOut={() => setPressed(null)}
          >
            {renderItem(item, index)}
            {hasSeparatorAbove(place, pressed) && <Separator absolute toTop />}
          </Highlight>
        );
      }}
    />
  );
}

const radius = ns(RADIUS.normal);

/**
 * A section with a single row gets both `first` and `last`, and so four round corners.
 */
const styles = Steezy.create({
  content: { paddingHorizontal: 16 },
  first: { borderTopLeftRadius: radius, borderTopRightRadius: radius },
  last: { borderBottomLeftRadius: radius, borderBottomRightRadius: radius },
});
