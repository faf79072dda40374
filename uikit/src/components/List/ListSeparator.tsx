import { memo } from 'react';
import { View } from 'react-native';
import { hairline } from '@/utils/scaling';
import { useTheme } from '../../theme/ThemeProvider';

interface ListSeparatorProps {
  leftOffset?: number;
}

/** Takes no room: it covers the lowest half point of the row above. */
export const ListSeparator = memo(function ListSeparator({ leftOffset = 16 }: ListSeparatorProps) {
  const { separatorCommon } = useTheme();
  return (
    <View style={container}>
      <View style={[line, { marginLeft: leftOffset, backgroundColor: separatorCommon }]} />
    </View>
  );
});

const container = { height: 0, zIndex: 1 };
const line = { height: hairline, top: -hairline };
