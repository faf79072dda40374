import { Component, type ReactNode, useEffect, useReducer } from 'react';
import { type JsxAST, SvgAst } from 'react-native-svg';
import { fetchReply } from '@/utils/requests/http';
import { prepareDrawing } from './prepareDrawing';

const drawings = new Map<string, JsxAST>();

async function download(uri: string) {
  const { ok, text } = await fetchReply(uri, {});
  if (ok) drawings.set(uri, prepareDrawing(text));
}

interface IconFromUriProps {
  uri: string;
  size: number;
  /** Shown until the drawing is there. */
  fallback: ReactNode;
}

export function IconFromUri({ uri, size, fallback }: IconFromUriProps) {
  const [, rerender] = useReducer((count: number) => count + 1, 0);
  const drawing = drawings.get(uri);

  useEffect(() => {
    // After a failure the fallback stays, and the next mount tries again.
    if (!drawing) download(uri).then(rerender, () => {});
  }, [uri, drawing]);

  if (!drawing) return fallback;
  return (
    <DrawingBoundary key={uri} fallback={fallback}>
      <SvgAst ast={drawing} override={{ width: size, height: size }} />
    </DrawingBoundary>
  );
}

/** Malformed values throw only while they are drawn, and must not take the wallet's screen with them. */
class DrawingBoundary extends Component<{ fallback: ReactNode; children: ReactNode }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError = () => ({ hasFailed: true });

  override render() {
    return this.state.hasFailed ? this.props.fallback : this.props.children;
  }
}
