/*
 * Plays a collectible's animation or video on top of its still picture. The picture is always
 * drawn underneath, so it is what the user sees while the moving part loads or when it fails. An
 * animation is fetched and checked against a schema before the player gets it.
 */
import { FastImage } from '@verdane/uikit';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import * as v from 'valibot';
import { AnimationPlayer } from '@/platform/views/animation';
import type { AnimationDocument } from '@/platform/views/animation/types';
import { LoopingVideo } from '@/platform/views/video';
import { isIOS } from '@/utils/appearance/scaling';
import { network } from '@/utils/requests/network';

interface MediaProps {
  uri?: string;
  lottieUri?: string;
  videoUri?: string;
}

/** A collectible that moves, over its still picture. iOS plays the video where there are both. */
export function Media({ uri, lottieUri, videoUri }: MediaProps) {
  // Away from iOS the animation wins over the video when an item has both.
  const playsAnimation = lottieUri && !isIOS;
  return (
    <View style={StyleSheet.absoluteFill}>
      <FastImage source={uri} contentFit="cover" style={StyleSheet.absoluteFill} />
      {playsAnimation ? (
        <VectorAnimation uri={lottieUri} />
      ) : (
        videoUri && <LoopingVideo uri={videoUri} style={styles.media} />
      )}
    </View>
  );
}

/** Whoever mints an item says where its animation is, so it may be anything. */
const animationSchema = v.looseObject({
  v: v.string(),
  fr: v.number(),
  ip: v.number(),
  op: v.number(),
  w: v.number(),
  h: v.number(),
  assets: v.fallback(v.array(v.record(v.string(), v.unknown())), []),
  layers: v.array(v.record(v.string(), v.unknown())),
});

function VectorAnimation({ uri }: { uri: string }) {
  const [source, setSource] = useState<AnimationDocument>();
  useEffect(() => {
    // Turns false when the address changes or the view goes away, so a late response can't replace
    // the document of a newer address.
    let isCurrent = true;
    // A failed request and a document of the wrong shape end alike: `source` isn't set, and
    // nothing is thrown. Broken `assets` alone are no failure, since they become an empty list.
    network
      .get(uri, {})
      .then(({ data }) => v.parse(animationSchema, data))
      .then((document) => isCurrent && setSource(document))
      .catch(() => {});
    return () => {
      isCurrent = false;
    };
  }, [uri]);
  return source ? <AnimationPlayer source={source} autoPlay loop style={styles.media} /> : null;
}

const styles = StyleSheet.create({
  media: { position: 'absolute', top: 0, left: 0, width: '100%', height: '100%' },
});
