export * from './names';
export * from './open';
