/*
 * Turns the groups of deeplinkExamples into headings and buttons. A link is built at the moment of
 * the tap, so it carries the address of the wallet that is current then.
 */
import { Button } from '@/legacy-uikit/Button';
import { DevSeparator } from '@/legacy-uikit/primitives';
import { Text } from '@/legacy-uikit/Text';
import { type DeeplinkResolveOptions, linkResolverPort } from '@/navigation/links';
import { ButtonPage } from './ButtonPage';
import { deeplinkExamples } from './deeplink-examples';
import { getOwnAddress } from './samples';

/**
 * Resolving and following are two steps: the resolver returns a function to run, or nothing for a
 * link it does not take.
 */
const follow = (link: string, options?: DeeplinkResolveOptions) => linkResolverPort.get()(link, options)?.();

/** Links to follow as if they came from outside. */
export const DevDeeplinking = () => (
  <ButtonPage title="Deeplinking">
    {Object.entries(deeplinkExamples).flatMap(([heading, examples]) => [
      heading === 'Other' ? <DevSeparator key="gap" /> : [],
      <Text key={heading} role="heading" variant="h2">
        {heading}
      </Text>,
      ...examples.map(({ title, getLink, options }) => (
        <Button key={title} onPress={() => follow(getLink(getOwnAddress()), options)}>
          {title}
        </Button>
      )),
    ])}
  </ButtonPage>
);
