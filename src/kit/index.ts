export * from './bubbles';
export * from './buttons';
export * from './controls';
export * from './inputs';
export * from './look';
export * from './pictures';
export * from './tabs';
export * from './text';
