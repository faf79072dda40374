/*
 * Fills its place in the pager and hands its index down through PageIndexContext, without which a
 * pager list inside would throw.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { PageIndexContext } from './context';

interface PagerViewPageProps {
  index: number;
  children?: ReactNode;
}

export function PagerViewPage({ index, children }: PagerViewPageProps) {
  return (
    <PageIndexContext value={index}>
      <View style={StyleSheet.absoluteFill}>{children}</View>
    </PageIndexContext>
  );
}
