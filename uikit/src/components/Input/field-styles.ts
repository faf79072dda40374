/*
 * Builds the text field's styles, with vertical paddings chosen once per platform. The variants go
 * after `base` in a style list, since `multiline` has to replace its `textAlignVertical`.
 */
import { isAndroid } from '@/utils/appearance/scaling';
import { Steezy } from '../../steezy/steezy';
import { Font } from '../Text/typography';

// Android leaves room of its own around the letters.
const paddings = isAndroid
  ? { withLabel: [18, 18.5], withoutLabel: [14, 14.5], multiline: [14, 14.5] }
  : { withLabel: [21, 20.5], withoutLabel: [16.5, 16], multiline: [16.5, 20.5] };

/**
 * Takes the top first, then the bottom: `[21, 20.5]` becomes `paddingTop: 21, paddingBottom:
 * 20.5`.
 */
const pad = ([paddingTop, paddingBottom]: number[]) => ({ paddingTop, paddingBottom });

/** The text field within an `Input`. */
export const fieldStyles = Steezy.create(({ colors }) => ({
  base: {
    flexGrow: 1,
    margin: 0,
    borderWidth: 0,
    paddingHorizontal: 14.5,
    fontSize: 16,
    fontFamily: Font.Regular,
    color: colors.textPrimary,
    textAlignVertical: 'center',
  },
  withLabel: pad(paddings.withLabel),
  withoutLabel: pad(paddings.withoutLabel),
  multiline: { ...pad(paddings.multiline), lineHeight: 24, textAlignVertical: 'top' },
  withClearButton: { paddingRight: 50.5 },
}));
