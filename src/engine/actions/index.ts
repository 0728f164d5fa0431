export { Action, type Playing } from './Action';
export { type Easing, easing } from './easing';
export * from './steps';
export * from './tweens';
