import { PEOPLE, type PersonName } from '../../src/resources/art/lib/people';
import { pick, type Random } from '../../src/shared/random';
import { headPicture } from '../content/content';

const names = Object.keys(PEOPLE) as PersonName[];
const FACES = {
  m: names.filter((name) => !PEOPLE[name].fem),
  f: names.filter((name) => PEOPLE[name].fem),
};
const WITHOUT_PICTURE = 0.25;

/** Path of a head on the content server; some people never set one. */
export function inventFace(gender: 'm' | 'f', random: Random): string {
  return random() < WITHOUT_PICTURE ? '' : headPicture(pick(FACES[gender], random));
}
