export { show } from './lobby';

/** The bars and entries are on their way. */
export const at = 0.55;
