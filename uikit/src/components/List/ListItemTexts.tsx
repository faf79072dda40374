import type { ReactNode } from 'react';
import { Steezy } from '../../steezy/steezy';
import type { StyleProp } from '../../steezy/types';
import { SText, Text } from '../Text/Text';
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
        <View
          style={[isPrimary || !isGiven(value) ? styles.yielding : styles.label, props.titleContainerStyle]}
        >
          {isText(title) ? (
            <Text
              type={props.titleTextType ?? (isPrimary ? 'label1' : 'body1')}
              color={isPrimary ? 'textPrimary' : 'textSecondary'}
              numberOfLines={props.titleNumberOfLines ?? 1}
              ellipsizeMode="tail"
            >
              {title}
            </Text>
          ) : (
            title
          )}
        </View>
        {isGiven(value) && (
          <View style={[styles.value, !isPrimary && styles.rest, props.valueContainerStyle]}>
            {isText(value) ? (
              <SText
                type="label1"
                textAlign="right"
                numberOfLines={props.valueMultiline || /\d/.test(String(value)) ? undefined : 1}
                style={[styles.withinBox, props.valueStyle]}
              >
                {value}
              </SText>
            ) : (
              value
            )}
          </View>
        )}
      </View>
      {(isGiven(subtitle) || isGiven(subvalue)) && (
        <View style={styles.line}>
          <View style={[styles.yielding, !isGiven(subtitle) && styles.empty]}>
            {isText(subtitle) ? (
              <SText
                type="body2"
                color={isPrimary ? 'textSecondary' : 'textTertiary'}
                numberOfLines={props.subtitleNumberOfLines ?? 1}
                style={props.subtitleStyle}
              >
                {subtitle}
              </SText>
            ) : (
              subtitle
            )}
          </View>
          {isGiven(subvalue) && (
            <View style={styles.value}>
              {isText(subvalue) ? (
                <SText type="body2" color="textSecondary" textAlign="right" style={styles.withinBox}>
                  {subvalue}
                </SText>
              ) : (
                subvalue
              )}
            </View>
          )}
        </View>
      )}
    </>
  );
}

const styles = Steezy.create({
  line: { flexDirection: 'row' },
  // Takes what the value leaves, down to a few letters; only then does the value wrap.
  yielding: { flex: 1, minWidth: 56 },
  empty: { minWidth: 0 },
  // The name of a value stays whole, and the value takes the rest.
  label: { maxWidth: '50%' },
  rest: { flex: 1 },
  value: { flexShrink: 1, marginLeft: 12, alignItems: 'flex-end' },
  withinBox: { maxWidth: '100%' },
});
