import { PEOPLE, type PersonName } from '../../src/resources/art/lib/people';
import { headPicture } from '../content/content';

/** These two the app shows for who has no picture. */
const DEFAULTS: Record<'m' | 'f', PersonName> = { m: 'rizky', f: 'sari' };
const names = (Object.keys(PEOPLE) as PersonName[]).filter((name) => !Object.values(DEFAULTS).includes(name));
const FACES = {
  m: names.filter((name) => !PEOPLE[name].fem),
  f: names.filter((name) => PEOPLE[name].fem),
};

/** For where the app learns nothing of somebody but his picture. */
export const defaultFace = (gender: 'm' | 'f'): string => headPicture(DEFAULTS[gender]);

/** Path of a head on the content server. People who came one after another look different. */
export function inventFace(gender: 'm' | 'f', uid: number): string {
  const faces = FACES[gender];
  return headPicture(faces[uid % faces.length]!);
}
