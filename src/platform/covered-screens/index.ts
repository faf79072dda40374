// A phone keeps the screens beneath another laid out by itself.
export {};
