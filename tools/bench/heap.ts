/** The browser is started with its collector within reach. */
declare const gc: () => void;

/** Bytes in use once everything that nobody needs is gone. */
export function usedHeap(): number {
  const { memory } = performance as unknown as { memory: { usedJSHeapSize: number } };
  gc();
  return memory.usedJSHeapSize;
}
