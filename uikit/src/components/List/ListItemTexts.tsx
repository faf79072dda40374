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
        <View style={[styles.title, props.titleContainerStyle]}>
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
          <View style={[styles.value, props.valueContainerStyle]}>
            {isText(value) ? (
              <SText
                type="label1"
                textAlign="right"
                numberOfLines={props.valueMultiline ? undefined : 1}
                style={props.valueStyle}
              >
                {`  ${value}`}
              </SText>
            ) : (
              value
            )}
          </View>
        )}
      </View>
      {(isGiven(subtitle) || isGiven(subvalue)) && (
        <View style={styles.line}>
          <View style={styles.subtitle}>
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
          {isText(subvalue) ? <Text type="body2" color="textSecondary">{` ${subvalue}`}</Text> : subvalue}
        </View>
      )}
    </>
  );
}

const styles = Steezy.create({
  line: { flexDirection: 'row' },
  title: { flexShrink: 1, marginRight: 6 },
  // However long the title is, something of the value stays to be seen.
  value: { flex: 1, minWidth: '35%', alignItems: 'flex-end' },
  subtitle: { flex: 1 },
});
