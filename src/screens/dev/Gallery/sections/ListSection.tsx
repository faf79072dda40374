/*
 * Shows list rows with short, long and overlong contents, to see how title and amount share the
 * width, then a list with a header, where rows carry icons, text or a button. No state is kept; a
 * press is answered with a toast.
 */
import { Button, DEFAULT_TOKEN_LOGO, Icon, List, ListItemContentText } from '@verdane/uikit';
import { Toast } from '@/store/toast';

/**
 * Shared by the rows that can be pressed, so a toast is the proof that a press arrived. The
 * disabled row gets it too, which makes a toast from that row a sign that disabling failed.
 */
const greet = () => Toast.success('Pressed');

/**
 * In the row titled Sent, both the row and the button inside it have handlers. They show different
 * toasts, Pressed and Card, so that it is plain which of the two took the press.
 */
export function ListSection() {
  return (
    <>
      <List indent={false}>
        <List.Item
          title="Toncoin"
          subtitle="$ 5.20"
          value="1,234.56"
          subvalue="$ 6,419.71"
          picture={DEFAULT_TOKEN_LOGO}
          onPress={greet}
        />
        <List.Item
          title="A token whose name takes more room than there is"
          value="12,345.67"
          subtitle="$ 0.01"
          picture={DEFAULT_TOKEN_LOGO}
          pictureCorner="small"
          onPress={greet}
        />
        <List.Item
          title="The longest name with the longest amount"
          value="123,456,789,012.12"
          subtitle="Unverified Token"
          subvalue="$ 1,234,567,890.12"
          picture={DEFAULT_TOKEN_LOGO}
        />
        <List.Item
          title="Wider than its row"
          value="115,792,089,237,316,195,423,570,985,008.68"
          picture={DEFAULT_TOKEN_LOGO}
        />
        <List.Item title="Disabled" subtitle="Can't be pressed" onPress={greet} disabled chevron />
      </List>
      <List headerTitle="With a header" indent={false}>
        <List.Item
          titleType="secondary"
          title="Recipient"
          value="EQCD39VS5jcptHL8vMjEXrzGaRcCVYto7HUn4bpAOg8xqB2N"
        />
        <List.Item titleType="secondary" title="Fee" value="≈ 0.005 TON" subvalue="$ 0.03" />
        <List.Item
          title="Security"
          leftContent={<Icon name="ic-lock-28" color="accentBlue" />}
          chevron
          onPress={greet}
        />
        <List.Item title="Received" value="+ 10 TON" subtitle="EQCD…qB2N" subvalue="12:30" onPress={greet}>
          <ListItemContentText text="For the coffee, the cake, and the long walk home along the river" />
        </List.Item>
        <List.Item title="Sent" value="NFT" onPress={greet} hasPressableChildren>
          <Button
            size="small"
            color="tertiary"
            title="A card of its own"
            indentTop={8}
            onPress={() => Toast.success('Card')}
          />
        </List.Item>
      </List>
    </>
  );
}
