import type { Feature } from '@/navigation/feature';
import { activityFeature } from '@/screens/activity/feature';
import { backupFeature } from '@/screens/backup/feature';
import { batteryFeature } from '@/screens/battery/feature';
import { browserFeature } from '@/screens/browser/feature';
import { collectiblesFeature } from '@/screens/collectibles/feature';
import { connectFeature } from '@/screens/connect/feature';
import { devFeature } from '@/screens/dev/feature';
import { exchangeFeature } from '@/screens/exchange/feature';
import { onboardingFeature } from '@/screens/onboarding/feature';
import { receiveFeature } from '@/screens/receive/feature';
import { scannerFeature } from '@/screens/scanner/feature';
import { securityFeature } from '@/screens/security/feature';
import { sendFeature } from '@/screens/send/feature';
import { settingsFeature } from '@/screens/settings/feature';
import { signersFeature } from '@/screens/signers/feature';
import { signingFeature } from '@/screens/signing/feature';
import { stakingFeature } from '@/screens/staking/feature';
import { storiesFeature } from '@/screens/stories/feature';
import { subscriptionsFeature } from '@/screens/subscriptions/feature';
import { tokensFeature } from '@/screens/tokens/feature';
import { updatesFeature } from '@/screens/updates/feature';
import { walletFeature } from '@/screens/wallet/feature';

/** Everything the app is made of. The tabs stand in the order of their features. */
export const features: Feature[] = [
  walletFeature,
  activityFeature,
  browserFeature,
  collectiblesFeature,
  onboardingFeature,
  securityFeature,
  backupFeature,
  settingsFeature,
  tokensFeature,
  storiesFeature,
  sendFeature,
  receiveFeature,
  scannerFeature,
  signingFeature,
  connectFeature,
  stakingFeature,
  batteryFeature,
  exchangeFeature,
  signersFeature,
  subscriptionsFeature,
  updatesFeature,
  devFeature,
];
