/*
 * Lists the send features of each token type; a type missing from the record does not compile.
 */
import { TokenType } from '@/wallet/model/TokenType';

export enum SendFeature {
  CommentEncryption = 'CommentEncryption',
}

const features: Record<TokenType, SendFeature[]> = {
  [TokenType.TON]: [SendFeature.CommentEncryption],
  [TokenType.Jetton]: [SendFeature.CommentEncryption],
  [TokenType.Inscription]: [],
  [TokenType.USDT]: [],
};

export const getTokenTypeFeatures = (tokenType: TokenType) => features[tokenType];
