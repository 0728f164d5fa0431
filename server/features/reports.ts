import { openRoute } from '../web/route';
import type { Feature } from './Feature';

/** What apps send for the operator to read; nobody reads it here. */
export function reports(): Feature {
  const takeNote = openRoute({}, () => ({}));
  return {
    routes: {
      'client/logMsg': takeNote,
      'upload/log': takeNote,
      'upload/clientDebugLog': takeNote,
    },
  };
}
