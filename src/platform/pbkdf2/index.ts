import { pbkdf2 } from 'react-native-quick-crypto';

/** What "react-native-fast-pbkdf2" offers; metro.config.js tells why it is ours. All bytes are in Base64. */
export default {
  derive: (password: string, salt: string, iterations: number, length: number, hash: string) =>
    new Promise<string>((resolve, reject) => {
      const [passwordBytes, saltBytes] = [password, salt].map((text) => Buffer.from(text, 'base64'));
      pbkdf2(passwordBytes, saltBytes, iterations, length, hash.replace('-', ''), (error, key) => {
        if (key) resolve(Buffer.from(key).toString('base64'));
        else reject(error);
      });
    }),
};
