/** Placeholder until the player stands: see Skeleton.ts. */
export interface SkeletonData {
  clips: Record<string, unknown>;
}
