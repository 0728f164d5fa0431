/** The browser is started with its collector within reach. */
declare const gc: () => void;

/** Bytes in use once everything that nobody needs is gone. */
function usedHeap(): number {
  gc();
  const { memory } = performance as unknown as { memory: { usedJSHeapSize: number } }; // as it was when asked for
  return memory.usedJSHeapSize;
}

/** Some things are let go only after the task in which they were last used. */
export async function settledHeap(): Promise<number> {
  usedHeap();
  await new Promise((ready) => setTimeout(ready, 300));
  return usedHeap();
}
