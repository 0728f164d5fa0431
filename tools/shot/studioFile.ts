/** Tells where the running studio listens. */
export const STUDIO_FILE = '.cache/studio.json';

export interface StudioAnswer {
  /** Base64; absent when there is nothing to see. */
  png?: string;
  /** Errors and warnings of the page. */
  messages: string[];
}
