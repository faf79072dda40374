/** What "react-native-fast-pbkdf2" offers; metro.config.js tells why it is ours. All bytes are in Base64. */
export default {
  async derive(password: string, salt: string, iterations: number, length: number, hash: string) {
    const { pbkdf2 } = await import('react-native-quick-crypto');
    return new Promise<string>((resolve, reject) => {
      const [passwordBytes, saltBytes] = [password, salt].map((text) => Buffer.from(text, 'base64'));
      pbkdf2(passwordBytes, saltBytes, iterations, length, hash.replace('-', ''), (error, key) => {
        if (key) resolve(Buffer.from(key).toString('base64'));
        else reject(error);
      });
    });
  },
};
