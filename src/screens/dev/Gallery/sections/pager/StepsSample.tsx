/*
 * Walks through three pages under a header that counts them, with the paging state kept by
 * usePagerViewSteps.
 */
import { Button, PagerView, Screen, Steezy, Text, usePagerViewSteps, View } from '@verdane/uikit';

const steps = ['Recipient', 'Amount', 'Confirmation'];

/** Steps that only the button goes on from; a swipe leads back. */
export function StepsSample({ onClose }: { onClose: () => void }) {
  // The index starts from zero, so index 0 reads "Step 1 of 3". There, back closes the sample; on
  // later pages it goes back a step. The last page's button closes too instead of calling next.
  const { props, pageIndex, next, onBackPress } = usePagerViewSteps();
  return (
    <Screen>
      <Screen.Header
        title={`Step ${pageIndex + 1} of ${steps.length}`}
        onBackPress={pageIndex === 0 ? onClose : onBackPress}
      />
      <PagerView {...props}>
        <PagerView.Pages>
          {steps.map((step, index) => (
            <PagerView.Page key={step} index={index}>
              <View style={styles.step}>
                <Text type="h2">{step}</Text>
                <Button title={`After ${step}`} onPress={step === steps.at(-1) ? onClose : next} />
              </View>
            </PagerView.Page>
          ))}
        </PagerView.Pages>
      </PagerView>
    </Screen>
  );
}

const styles = Steezy.create({ step: { flex: 1, padding: 32, justifyContent: 'space-between' } });
