import { host, type NativeValue } from '../../platform/host';
import { androidNames, iosNames, type Operation } from './nativeNames';

/** Calls the phone's own layer; an empty text where this system has no such call. */
export function callNative(operation: Operation, ...args: NativeValue[]): string {
  const name = nameOf(operation);
  return name ? String(host.native?.call(...name, ...args) ?? '') : '';
}

function nameOf(operation: Operation) {
  return (host.system === 'ios' ? iosNames : androidNames)[operation];
}
