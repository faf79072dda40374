import { List, ShowMore, Steezy, useTheme, View } from '@verdane/uikit';
import { useState } from 'react';
import { Modal } from 'react-native';
import { FormSample } from './screens/FormSample';
import { ListSample } from './screens/ListSample';
import { SectionSample } from './screens/SectionSample';

const samples = [
  { title: 'A large header over a long list', Sample: ListSample },
  { title: 'A header over sections', Sample: SectionSample },
  { title: 'A see-through header and buttons', Sample: FormSample },
];

const text =
  'A text that needs more lines than it is given ends in a link, which shows the rest of it. '.repeat(3);

export function ScreenSection() {
  const [open, setOpen] = useState<(typeof samples)[number]>();
  const { backgroundPage } = useTheme();
  const close = () => setOpen(undefined);
  return (
    <>
      <List indent={false}>
        {samples.map((sample) => (
          <List.Item key={sample.title} title={sample.title} chevron onPress={() => setOpen(sample)} />
        ))}
      </List>
      <ShowMore text={text} maxLines={2} gradientColor={backgroundPage} />
      <Modal visible={open !== undefined} onRequestClose={close}>
        <View style={styles.page}>{open && <open.Sample onClose={close} />}</View>
      </Modal>
    </>
  );
}

const styles = Steezy.create(({ colors }) => ({
  page: { flex: 1, backgroundColor: colors.backgroundPage },
}));
