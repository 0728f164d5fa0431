import { PEOPLE, type PersonName } from '../lib/people';
import { person } from '../lib/person';
import type { Picture } from '../Picture';

const head = (path: string, name: PersonName): Picture => ({
  path: `people/${path}`,
  w: 100,
  h: 100,
  draw: () => `<clipPath id="round"><circle r="50"/></clipPath><g clip-path="url(#round)">${person(PEOPLE[name])}</g>`,
});

/** Round heads without a ring. Who has no picture of his own gets one of the first two. */
export const pictures: Picture[] = [
  head('default-m', 'rizky'),
  head('default-f', 'sari'),
  ...(Object.keys(PEOPLE) as PersonName[]).map((name) => head(name, name)),
];
