import { DEFAULT_TOKEN_LOGO, Icon, List, ListItemContentText, Toast } from '@verdane/uikit';

const greet = () => Toast.success('Pressed');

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
          <ListItemContentText text="For the coffee" />
        </List.Item>
      </List>
    </>
  );
}
