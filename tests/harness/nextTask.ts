const channel = typeof setImmediate === 'function' ? undefined : new MessageChannel();
const waiting: (() => void)[] = [];
if (channel) channel.port1.onmessage = () => waiting.shift()?.();

/** Lets everything go on that waits for a promise, as fast as the machine can; works in Node and in a page. */
export function nextTask(): Promise<void> {
  return new Promise((resolve) => {
    if (!channel) setImmediate(resolve);
    else {
      waiting.push(resolve);
      channel.port2.postMessage(0);
    }
  });
}
