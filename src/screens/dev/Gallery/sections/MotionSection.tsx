/*
 * Plays a row of animations that a button starts again, and fades another button in or out on each
 * press. Both effects hang on one counter.
 */
import { Button, Lottie, Steezy, TransitionOpacity, View } from '@verdane/uikit';
import { useState } from 'react';

const animations = ['check', 'logo', 'faceID', 'touchID', 'confetti'] as const;

export function MotionSection() {
  // Used as the key of the row, so a new number remounts the animations. Odd rounds show the
  // fading button: hidden at 0, shown at 1, hidden at 2.
  const [round, setRound] = useState(0);
  return (
    <>
      <View key={round} style={styles.row}>
        {animations.map((name) => (
          <Lottie key={name} name={name} size={64} />
        ))}
      </View>
      <Button size="small" title="Again" onPress={() => setRound(round + 1)} />
      <TransitionOpacity isVisible={round % 2 === 1}>
        <Button size="small" color="green" title="Fades in and out" indentTop={8} />
      </TransitionOpacity>
    </>
  );
}

const styles = Steezy.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', marginBottom: 16 },
});
