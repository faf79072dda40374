import type { ReactNode } from 'react';
import { ns } from '@/utils/appearance/scaling';
import { Steezy } from '../../steezy/steezy';
import type { StyleProp } from '../../steezy/types';
import { Text, type TextProps } from '../Text/Text';
import type { TextType } from '../Text/typography';
import { View } from '../View/View';

export interface ListItemTextsProps {
  title?: ReactNode;
  subtitle?: ReactNode;
  value?: ReactNode;
  subvalue?: ReactNode;
  titleType?: 'primary' | 'secondary';
  titleTextType?: TextType;
  titleNumberOfLines?: number;
  subtitleNumberOfLines?: number;
  /** Wraps any value. One with a digit, such as an amount, always wraps: cut, it would read as another. */
  valueMultiline?: boolean;
  topLineStyle?: StyleProp;
  titleContainerStyle?: StyleProp;
  valueContainerStyle?: StyleProp;
  valueStyle?: StyleProp;
  subtitleStyle?: StyleProp;
}

const isGiven = (content: ReactNode) => content != null && typeof content !== 'boolean';
const isText = (content: ReactNode) => typeof content === 'string' || typeof content === 'number';

/** The two lines of a row; whatever isn't a text is drawn as it is. */
export function ListItemTexts(props: ListItemTextsProps) {
  const { title, subtitle, value, subvalue, titleType = 'primary' } = props;
  const isPrimary = titleType === 'primary';
  return (
    <>
      <View style={[styles.line, props.topLineStyle]}>
        <Cell
          place={isPrimary || !isGiven(value) ? styles.yielding : styles.label}
          boxStyle={props.titleContainerStyle}
          type={props.titleTextType ?? (isPrimary ? 'label1' : 'body1')}
          color={isPrimary ? 'textPrimary' : 'textSecondary'}
          numberOfLines={props.titleNumberOfLines ?? 1}
        >
          {title}
        </Cell>
        {isGiven(value) && (
          <Cell
            place={isPrimary ? styles.value : [styles.value, styles.rest]}
            boxStyle={props.valueContainerStyle}
            type="label1"
            textAlign="right"
            numberOfLines={props.valueMultiline || /\d/.test(String(value)) ? undefined : 1}
            style={props.valueStyle}
          >
            {value}
          </Cell>
        )}
      </View>
      {(isGiven(subtitle) || isGiven(subvalue)) && (
        <View style={styles.line}>
          <Cell
            place={isGiven(subtitle) ? styles.yielding : styles.rest}
            type="body2"
            color={isPrimary ? 'textSecondary' : 'textTertiary'}
            numberOfLines={props.subtitleNumberOfLines ?? 1}
            style={props.subtitleStyle}
          >
            {subtitle}
          </Cell>
          {isGiven(subvalue) && (
            <Cell place={styles.value} type="body2" color="textSecondary" textAlign="right">
              {subvalue}
            </Cell>
          )}
        </View>
      )}
    </>
  );
}

interface CellProps extends Omit<TextProps, 'style'> {
  /** How much of the line it takes. */
  place: StyleProp;
  boxStyle?: StyleProp;
  style?: StyleProp;
}

/** A text stands in the line without a box, unless the caller styles that: a history has four in each row. */
function Cell({ place, boxStyle, style, children, ...text }: CellProps) {
  const isBare = isText(children) && !boxStyle;
  const textStyle = Steezy.useStyle([isBare ? place : styles.withinBox, style]);
  const content = isText(children) ? (
    <Text {...text} style={textStyle}>
      {children}
    </Text>
  ) : (
    children
  );
  return isBare ? content : <View style={[place, boxStyle]}>{content}</View>;
}

const styles = Steezy.create({
  line: { flexDirection: 'row' },
  // Takes what the value leaves, down to a word such as "Received"; only then does the value wrap.
  yielding: { flex: 1, minWidth: ns(84) },
  // The name of a value stays whole, and the value takes the rest.
  label: { flexShrink: 0, maxWidth: '50%' },
  rest: { flex: 1 },
  // Without the minimum a browser keeps a text as wide as its longest word, and a long amount is cut.
  value: { flexShrink: 1, minWidth: 0, marginLeft: 12, alignItems: 'flex-end' },
  withinBox: { maxWidth: '100%' },
});
